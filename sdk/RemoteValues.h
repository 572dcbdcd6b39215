#pragma once
#include <concepts>
#include <fmt/format.h>
#include <functional>
#include <map>
#include <string>
#include <variant>
#include <vector>

class RemoteValues;

// One value that the operator can change, known by its key.
class AnyRemoteValue {
public:
    AnyRemoteValue(RemoteValues& all, const char* key);
    AnyRemoteValue(const AnyRemoteValue&) = delete;
    virtual ~AnyRemoteValue() = default;

    bool Read(const std::string& text);          // false, with a log line and the default: it makes no sense
    virtual void Reset() = 0;                    // to its default
    const std::string& Problem() const { return problem; }       // why the last one made none

    // As a tester sees it: what is more than a plain value as the operator has written it.
    using Plain = std::variant<bool, int, std::string>;
    virtual Plain Now() const = 0;

    const char* const key;

protected:
    std::string written, problem;

private:
    virtual void Take(const std::string& text) = 0;
};

// How a value is read from the operator's text. Each throws for one that makes no sense. An empty one never comes here: it is the default.
std::function<void(const std::string&, int&)> Between(int least, int most);
void ReadRemote(const std::string& text, int& value);
void ReadRemote(const std::string& text, bool& value);
void ReadRemote(const std::string& text, std::string& value);

// Declared with its default and, where it has some, its bounds. Reads like a plain value of its type. The default of what
// is more than that stands there as the operator would write it.
template <class T> class RemoteValue : public AnyRemoteValue {
    static constexpr bool isPlain = std::constructible_from<Plain, std::in_place_type_t<T>, T>;

public:
    using Reader = std::function<void(const std::string& text, T& value)>;

    RemoteValue(RemoteValues& all, const char* key, T otherwise, Reader read = ReadPlainly) requires isPlain
        : AnyRemoteValue(all, key), read(std::move(read)), otherwise(otherwise), value(std::move(otherwise)) {}
    RemoteValue(RemoteValues& all, const char* key, std::string usual, Reader read = ReadPlainly) requires (!isPlain)
        : AnyRemoteValue(all, key), read(std::move(read)), usual(std::move(usual)) {
        if (!this->usual.empty()) this->read(this->usual, otherwise);
        Reset();
    }

    operator const T&() const { return value; }
    const T& operator*() const { return value; }
    const T* operator->() const { return &value; }

    void Reset() override {
        value = otherwise;
        written = usual;
        problem = "";
    }

    Plain Now() const override {
        if constexpr (isPlain) return value;
        else return written;
    }

private:
    static void ReadPlainly(const std::string& text, T& value) { ReadRemote(text, value); }
    void Take(const std::string& text) override {
        T fresh = otherwise;
        read(text, fresh);
        value = std::move(fresh);
    }

    const Reader read;
    const std::string usual;
    T otherwise{}, value{};
};

template <class T> struct fmt::formatter<RemoteValue<T>> : fmt::formatter<T> {
    template <class Context> auto format(const T& value, Context& context) const { return fmt::formatter<T>::format(value, context); }
};

// A list of them; what derives from it declares them as its fields.
class RemoteValues {
public:
    RemoteValues() = default;
    RemoteValues(const RemoteValues&) = delete;

    // Takes what the operator has set. All else has its default.
    void Read(const std::map<std::string, std::string>& set);

    const std::vector<AnyRemoteValue*>& All() const { return all; }

private:
    friend AnyRemoteValue;
    std::vector<AnyRemoteValue*> all;
};
