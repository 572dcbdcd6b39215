/*
 * Opens a packed file as a map from names to texts. Both are views into the mapped memory, so
 * nothing is copied and they hold only as long as the archive does. Entries added later keep their
 * text in a second map, to which the views then point.
 */
#include "engine/base/Archive.h"

#include "engine/base/Files.h"

#include <charconv>
#include <fcntl.h>
#include <stdexcept>
#include <sys/mman.h>
#include <unistd.h>

// The form: a line "name length" for each entry, an empty line, then the entries one after the other.

Archive::Archive(const std::filesystem::path& file) {
    int descriptor = open(file.c_str(), O_RDONLY | O_CLOEXEC);
    if (descriptor >= 0) {
        size = size_t(lseek(descriptor, 0, SEEK_END));
        memory = mmap(nullptr, size, PROT_READ, MAP_PRIVATE, descriptor, 0);
        // The mapping stays when the descriptor is closed.
        close(descriptor);
    }
    // An empty file ends here too, since nothing of length 0 can be mapped.
    if (descriptor < 0 || memory == MAP_FAILED) throw std::runtime_error("can't read " + file.string());
    std::string_view all(static_cast<const char*>(memory), size), head = all.substr(0, all.find("\n\n") + 1);
    // Skips the empty line. In "a 2\nb 3\n\nhiyou" the head has 8 characters, so "hi" begins at 9
    // and "you" at 11.
    size_t begin = head.size() + 1;
    while (!head.empty()) {
        std::string_view line = head.substr(0, head.find('\n'));
        // The last space counts, so a name may have spaces itself.
        size_t space = line.rfind(' '), length = 0;
        std::from_chars(line.data() + space + 1, line.data() + line.size(), length);
        entries.emplace(line.substr(0, space), all.substr(begin, length));
        begin += length;
        head.remove_prefix(line.size() + 1);
    }
}

Archive::~Archive() {
    munmap(memory, size);
}

std::string_view Archive::Get(std::string_view name) const {
    auto found = entries.find(name);
    if (found == entries.end()) throw std::runtime_error("there is no \"" + std::string(name) + "\"");
    return found->second;
}

void Archive::Rest() const {
    madvise(memory, size, MADV_DONTNEED);
}

void Archive::Add(const std::string& name, std::string text) {
    auto place = added.insert_or_assign(name, std::move(text)).first;
    // The key must view the string within added, not the caller's. Nodes of a map don't move, so
    // the views stay good when others are added.
    entries[place->first] = place->second;
}

void Archive::Remove(const std::string& name) {
    // This goes first: its key may view the string that the next line frees.
    entries.erase(name);
    added.erase(name);
}

void Archive::Write(const std::filesystem::path& file, const std::map<std::string, std::string>& entries) {
    std::string head, body;
    // Head and body follow the same sorted order, as the reader finds each text by adding up the
    // lengths before it.
    for (auto& [name, text] : entries) {
        head += name + ' ' + std::to_string(text.size()) + '\n';
        body += text;
    }
    if (!ReplaceFile(file, head + '\n' + body)) throw std::runtime_error("can't write " + file.string());
    using std::filesystem::perms;
    // ReplaceFile lets only the owner read the file; a packed one is for other users as well.
    std::filesystem::permissions(file, perms::group_read | perms::others_read, std::filesystem::perm_options::add);
}
