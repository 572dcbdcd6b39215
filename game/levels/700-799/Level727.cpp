/*
 * Keeps four ladies on a circle round the hall and wins when all stand still and well apart. The
 * angles are the truth: LateStep computes each position from them in every frame, and a finger
 * changes only the angle. Taps start and stop a walk through Walk, while a drag ends in Leave.
 * Once nobody is held or walking, SeesAnother decides on the win.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// It's quite true, as long as nobody sees two of them at once.
class Level727 : public LevelBase {
    PIECE(Node, hall);
    PIECES(Person, ladies, 4);
    PIECES(Person, guests, 4);
    static constexpr float speed = 43, radius = 265, apart = 60;         // degrees, but for the radius
    // Neighbours start 16 degrees apart and the outer two 48, so at first each sees all the
    // others.
    std::vector<float> angles = {246, 262, 278, 294};
    std::vector<bool> walks = std::vector<bool>(4);
    float taken = 0;                     // the angle at which the finger has come to her

    void Start() override {
        WhenTapped(ladies, [this](int i) { Walk(i); });
        WhenTaken(ladies, [this](int i) { taken = angles[i]; });
        WhenDropped(ladies, [this](int i) { Leave(i); });
    }

    void LateStep() override {
        bool quiet = true;
        for (int i = 0; i < ladies.size(); i++) {
            Person& lady = ladies[i];
            float& angle = angles[i];
            // Being held comes before walking, so a walking lady doesn't slip on under the finger.
            // Her distance from the hall is dropped, as she is put back on the circle below.
            if (lady.IsHeld()) angle = AngleOf(lady.position - hall->position);
            else if (walks[i] && !IsOver()) angle += speed * FrameSeconds();
            lady.position = hall->position + Turned({radius, 0}, angle);
            quiet = quiet && !lady.IsHeld() && !walks[i];
        }
        // Passing through a good arrangement doesn't count while anyone is still moving or held.
        if (quiet && !IsOver() && std::ranges::none_of(angles, [this](float& angle) { return SeesAnother(angle); })) Win(Shine());
    }

    // The angle must be a reference into angles, because the lady is told from the others by
    // address. A copy would meet her own entry at difference 0 and always see another. Exactly 60
    // degrees apart is enough.
    bool SeesAnother(const float& angle) const {
        return std::ranges::any_of(angles, [&](const float& other) { return &other != &angle && std::abs(Signed(other - angle)) < apart; });
    }

    // Whoever has been led somewhere stays there.
    void Leave(int lady) {
        // Up to 5 degrees counts as no move: taken at 246 and left at 250 she walks on, left at
        // 252 she stops.
        if (std::abs(Signed(angles[lady] - taken)) > 5) walks[lady] = false;
        if (!walks[lady]) Admire(lady);
    }

    void Walk(int lady) {
        bool starts = !walks[lady];
        walks[lady] = starts;
        Play(starts ? "steps" : "swish");
        if (starts) Say(ladies[lady], "I'm off!");
        else Admire(lady);
    }

    void Admire(int lady) {
        if (SeesAnother(angles[lady])) Say(ladies[lady], "Copycat!");
        else Say(NearestGuest(ladies[lady]), "What a dress!");
    }

    Person& NearestGuest(const Node& lady) {
        int nearest = 0;
        for (int i = 1; i < guests.size(); i++)
            if (Distance(guests[i].position, lady.position) < Distance(guests[nearest].position, lady.position)) nearest = i;
        return guests[nearest];
    }

    Routine Shine() {
        Play("clap");
        for (Person& guest : guests) guest.SetPose("cheer");
        for (Person& lady : ladies) {
            lady.SetFace("smiling-face-with-smiling-eyes");
            lady.SetPose("hug");
            lady.Shake(14, 1.2f);
        }
        Say(ladies[0], "Yes, it's a one-off!");
        co_await Wait(1);
    }
};
LEVEL(Level727);
