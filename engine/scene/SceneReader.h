#pragma once
#include "engine/draw/Pictures.h"
#include "engine/scene/Scene.h"
#include "engine/scene/SceneValues.h"

class Label;
class SceneReader;
class Script;

// What a game adds to the words of a piece: a key, and what it gives the piece.
using PieceKeys = std::map<std::string, std::function<void(SceneReader&, Node&, const nlohmann::ordered_json&)>>;

// Scenes are data: which pieces there are, how they look and what they can do. Whatever is wrong in a file is an error
// that names the file and the piece.
class SceneReader {
public:
    using Json = nlohmann::ordered_json;

    SceneReader(Engine& engine, const PieceKeys& keys) : engine(engine), keys(keys) {}

    std::unique_ptr<Scene> Read(const std::string& name);
    static Json Parse(const Engine&, const std::string& name);       // in the game's language
    static std::string ShapesOf(const Json& drawing);                // one of the scene's own: a line, or a list of them

    Node& Piece(const std::string& name);                            // for keys that speak of another piece
    void Later(Action action) { later.push_back(std::move(action)); }        // once all pieces are there

private:
    Json Translated(Json value) const;
    Json Whole(Json piece);
    void ReadPieces(const Json& pieces, Node& parent);
    void ReadPiece(const std::string& name, Json piece, Node& parent);
    void ReadOne(const std::string& name, Json piece, Node& parent);
    std::unique_ptr<Node> MakeNode(const std::string& name, Json& piece);
    std::unique_ptr<Node> MakeLabel(const std::string& name, Json& piece);
    static void PutInto(Label& text);
    void ReadLook(Node&, Json& piece);
    void ReadAbilities(Node&, Json& piece);
    void AddBackground(const std::string& background, const Json& floor);
    void AddScript(const std::string& className, Node&);
    PicturePtr Art(const std::string& name, const Paint&);

    Engine& engine;
    const PieceKeys& keys;
    std::unique_ptr<Scene> scene;
    Json drawings;
    std::map<std::string, Json> known;               // pieces read so far, for "like"
    SceneValues values;
    std::vector<Action> later;
    std::vector<Script*> scripts;
};
