/*
 * Plays a video through ffmpeg, run as a child process that writes raw frames of the wanted size
 * into a pipe. The constructor starts it, Next gathers the bytes that have arrived and gives a
 * picture once a frame is complete, and the destructor ends it. received carries a partly read
 * frame over to the next call.
 */
#include "engine/draw/Film.h"

#include "engine/base/Log.h"
#include "engine/draw/Drawing.h"

#include <cairo.h>
#include <csignal>
#include <fcntl.h>
#include <spawn.h>
#include <sstream>
#include <sys/wait.h>
#include <unistd.h>

static constexpr const char* program = "ffmpeg";

bool Film::CanPlay() {
    const char* path = std::getenv("PATH");
    std::istringstream folders(path ? path : "");
    for (std::string folder; std::getline(folders, folder, ':');)
        if (access((folder + '/' + program).c_str(), X_OK) == 0) return true;
    return false;
}

// It reads this one file and nothing else, whatever stands in it.
Film::Film(const std::filesystem::path& file, Vec2 size) : width(int(size.x)), height(int(size.y)), image(size_t(width * height * 4)) {
    std::string name = "file:" + file.string(), look = fmt::format("scale={0}:{1}:force_original_aspect_ratio=increase,crop={0}:{1},fps=15", width, height);
    const char* words[] = {program, "-nostdin", "-v", "quiet", "-re", "-stream_loop", "-1", "-protocol_whitelist", "file", "-i", name.c_str(),
                           "-an", "-vf", look.c_str(), "-f", "rawvideo", "-pix_fmt", "bgra", "-", nullptr};
    int ends[2];
    if (pipe2(ends, O_CLOEXEC) != 0) return;
    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_adddup2(&actions, ends[1], STDOUT_FILENO);
    if (posix_spawnp(&reader, program, &actions, nullptr, const_cast<char**>(words), environ) != 0) reader = -1;
    posix_spawn_file_actions_destroy(&actions);
    // If this process kept the writing end open, read would never report the end after the child
    // exits.
    close(ends[1]);
    pipe = ends[0];
    // An empty pipe makes read return at once, so Next gives nullptr instead of holding up its
    // caller.
    fcntl(pipe, F_SETFL, O_NONBLOCK);
    fcntl(pipe, F_SETPIPE_SZ, 1 << 20);
}

Film::~Film() {
    if (pipe >= 0) close(pipe);
    if (reader <= 0) return;
    kill(reader, SIGKILL);
    // Without this the killed child would stay behind as a zombie.
    waitpid(reader, nullptr, 0);
}

PicturePtr Film::Next() {
    ssize_t part = 1;
    while (part > 0 && received < image.size()) {
        part = read(pipe, image.data() + received, image.size() - received);
        if (part > 0) received += size_t(part);
    }
    if (received < image.size()) return nullptr;
    received = 0;
    // The picture has its own copy of the pixels, since image is overwritten by the next frame. It
    // is mutable because cairo takes a pointer to writable data.
    return std::make_shared<Sketch>(Vec2{float(width), float(height)}, [pixels = image, w = width, h = height](cairo_t* cairo) mutable {
        cairo_surface_t* surface = cairo_image_surface_create_for_data(pixels.data(), CAIRO_FORMAT_ARGB32, w, h, w * 4);
        cairo_set_source_surface(cairo, surface, 0, 0);
        cairo_paint(cairo);
        cairo_surface_destroy(surface);
    });
}
