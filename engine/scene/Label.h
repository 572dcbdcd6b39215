#pragma once
#include "engine/draw/Text.h"
#include "engine/scene/Node.h"

// A piece with a text on it, or one that is only a text. Scripts read and write it in English, the player sees it in his language.
class Label : public Node {
public:
    using Node::Node;

    const std::string& Text() const { return look.text; }
    void SetText(std::string_view);
    std::string Read() const { return Translated().text; }           // as the player sees it
    void SetLook(TextLook);
    const TextLook& Look() const { return look; }
    Colour letters;                  // its colour
    std::string speaker;             // whose words these are, if it isn't the piece's own
    float lift = 0;                  // how far the letters stand above the middle

    // Pieces that the text names, "Are we {there} yet?", stand in it: it leaves room for them, and tells where.
    struct Gap {
        Node* piece;
        Vec2 place;
        float scale;
    };
    std::vector<Gap> LeaveGaps();

    Label& Copy(std::string_view name) { return static_cast<Label&>(Node::Copy(name)); }

protected:
    Label(const Label& other, std::string name);
    std::unique_ptr<Node> Clone(std::string name) const override;
    void DrawOwn(std::vector<DrawItem>&, const DrawState&) const override;

private:
    TextLook Translated() const;
    void Write(const TextLook&);
    Vec2 MiddleOfWriting() const;

    TextLook look;
    PicturePtr writing;
    bool fits = false;               // the piece is as large as its text
};
