#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <string_view>

// Many small named texts in one file: how pictures, scenes, texts and sounds are packed at build time.
// It is mapped into memory, so opening a large one costs next to nothing.
class Archive {
public:
    explicit Archive(const std::filesystem::path& file);
    ~Archive();
    Archive(const Archive&) = delete;
    Archive& operator=(const Archive&) = delete;

    bool Has(std::string_view name) const { return entries.contains(name); }
    std::string_view Get(std::string_view name) const;           // throws when there is none
    const std::map<std::string_view, std::string_view>& Entries() const { return entries; }
    void Rest() const;           // what has been read leaves memory, and comes back from the file when somebody wants it
    void Add(const std::string& name, std::string text);         // for this run
    void Remove(const std::string& name);                        // one that was added

    static void Write(const std::filesystem::path& file, const std::map<std::string, std::string>& entries);

private:
    void* memory = nullptr;
    size_t size = 0;
    std::map<std::string_view, std::string_view> entries;
    std::map<std::string, std::string> added;
};
