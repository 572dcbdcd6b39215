/*
 * Plays a film through a shell script that takes the reader's name, in a folder that is the whole
 * PATH for as long as the test runs, and compares the pixels of what comes out.
 */
#include "engine/base/Files.h"
#include "engine/base/Random.h"
#include "engine/draw/Film.h"
#include "engine/draw/Surface.h"

#include <gtest/gtest.h>
#include <thread>

namespace fs = std::filesystem;

// Another program stands in for the one that reads films, and has two images in red and blue.
TEST(FilmTest, ShowsWhatTheReaderTells) {
    const std::string path = std::getenv("PATH");
    const fs::path folder = fs::path(testing::TempDir()) / MakeId(), reader = folder / "ffmpeg";
    setenv("PATH", folder.c_str(), 1);
    EXPECT_FALSE(Film::CanPlay());
    // The script sleeps on after its two images, so its output stays open. It names /bin/sleep in
    // full because PATH no longer leads there.
    ReplaceFile(reader, R"(#!/bin/sh
printf '\000\000\377\377\000\000\377\377'
printf '\377\000\000\377\377\000\000\377'
exec /bin/sleep 60
)");
    fs::permissions(reader, fs::perms::owner_all);
    EXPECT_TRUE(Film::CanPlay());
    {
        Film film("film.mp4", {2, 1});
        for (uint32_t colour : {0xffff0000, 0xff0000ff}) {
            PicturePtr image = film.Next();
            // Next gives null while no image is ready, so this asks again for some two seconds.
            for (int i = 0; i < 2000 && !image; i++) {
                std::this_thread::sleep_for(std::chrono::milliseconds(1));
                image = film.Next();
            }
            ASSERT_TRUE(image);
            Surface surface(2, 1);
            image->Draw(surface.cairo);
            EXPECT_EQ(surface.Pixels()[1], colour);
        }
        EXPECT_FALSE(film.Next());
    }
    setenv("PATH", path.c_str(), 1);
    fs::remove_all(folder);
}
