/*
 * Three faces of a cake have to be put together around one common corner. For each face Corner
 * works out where that corner would be, and the level is won when all three agree, even with a
 * face still in the hand. Join helps on the way by snapping a dropped face to one that already
 * fits, and IsInsideOut finds the arrangement that is the wrong way round. The biscuits share the
 * rule that a piece's body is switched on only while it is held.
 */
#include "engine/physics/Body.h"
#include "game/levels/framework/Level.h"

// On paper a cake needs only a top and two sides to stand up.
class Level974 : public LevelBase {
    PIECES(Node, faces, 3);
    PIECES(Node, biscuits, 3);
    PIECE(Node, paper, cherry);
    PIECE(Person, baker);
    // From the corner to the middle of each face: with the first face at (100, 275) the corner is
    // at (100, 200), and the second belongs at (35, 162.5).
    const Vec2 seats[3] = {{0, 75}, {-65, -37.5f}, {65, -37.5f}};      // around the corner where all three meet
    static constexpr float near = 24;

    void Start() override {
        for (int i = 0; i < faces.size(); i++) {
            WhenDropped(faces[i], [this, i] { Join(i); });
            WhenReleased(faces[i], [this, i] { Deflate(faces[i]); });
        }
        // All three pairs are needed: with corners at 0, 20 and 40 in a row both neighbours fit,
        // but the outer two are 40 apart and over the limit of 24.
        When([this] { return Fit(0, 1) && Fit(1, 2) && Fit(0, 2); }, [this] { Win(Rise()); });     // in the hand, too
        for (Node& piece : All()) Free(piece, false);
        WhenTaken(All(), [this](Node& piece) { Free(piece, true); });
        WhenDropped(All(), [this](Node& piece) { Free(piece, false); });
        WhenSwiped(paper, "up", [this] { Lift(); });
        WhenShaken([this] {
            Play("plop");
            for (Node& piece : All()) piece.Nudge({0, 40});
            Say(baker, "Up! ... And down again.");
        });
    }

    Pieces All() const { return Pieces{faces[0], faces[1], faces[2], biscuits[0], biscuits[1], biscuits[2]}; }

    // Only what is in the hand moves, and the others stop it.
    void Free(Node& piece, bool on) { piece.Need<Body>().SetOn(on); }

    Vec2 Corner(int face) const { return faces[face].position - seats[face]; }
    bool Fit(int one, int other) const { return Distance(Corner(one), Corner(other)) <= near; }

    // The faces meet here, too, but as the corner of a room.
    bool IsInsideOut(int face) const {
        // Adding the seat instead of taking it away gives the corner on the opposite side of the
        // face, where the faces meet when their places are mirrored.
        Vec2 corner = faces[face].position + seats[face];
        for (int other = 0; other < faces.size(); other++)
            if (other != face && Distance(corner, faces[other].position + seats[other]) < near) return true;
        return false;
    }

    Routine Join(int face) {
        int other = 0;
        while (other < faces.size() && (other == face || !Fit(face, other))) other++;
        // The search has run past the last face, so none fits, and all that is left is to see
        // whether a remark is due.
        if (other == faces.size()) {
            if (IsInsideOut(face)) Say(baker, "A corner! But now we're standing inside the cake.");
            co_return;
        }
        Play("snap");
        // Only the dropped face moves; the one it fits stays and sets the corner.
        co_await faces[face].MoveTo(Corner(other) + seats[face], 0.18f);
        // The snap can complete the cake, and then the remark would talk into the winning scene.
        if (!IsOver()) Say(baker, "Was that a corner?");
    }

    void Deflate(Node& piece) {
        if (piece.scale.y == 1) return;
        piece.ScaleTo(1, 0.3f);
        Say(baker, "That's wider, not taller!");
    }

    Routine Lift() {
        Lock lock(paper);
        Play("paper");
        Say(baker, "It's rising! ... Oh. It's only the paper.");
        co_await paper->Nudge({0, 50}, 0.8f);
    }

    Routine Rise() {
        // The first face sets the corner for all three, taken before anything moves, so the small
        // gaps that Fit allows are closed.
        Vec2 corner = Corner(0);
        for (int i = 0; i < faces.size(); i++) {
            // The win may come while a face is still held, so it has to leave the hand and have
            // its body off before it can slide to its place unhindered.
            faces[i].LetGo();
            Free(faces[i], false);
            faces[i].MoveTo(corner + seats[i], 0.18f);
        }
        // Just longer than the 0.18 seconds of sliding, so the faces are in place before they
        // bounce.
        co_await Wait(0.2f);
        for (Node& face : faces) face.Punch(0.12f, 0.45f);
        Play("plop");
        baker->SetFace("star-struck");
        baker->MoveBy({0, 45}, 0.5f);
        Say(baker, "It's so tall! I need a chair!");
        co_await Wait(0.8f);
        Play("roll");
        co_await cherry->MoveBy({70, -30}, 0.6f);
        co_await Wait(0.5f);
        co_await cherry->MoveBy({-70, 30}, 0.5f);
    }
};
LEVEL(Level974);
