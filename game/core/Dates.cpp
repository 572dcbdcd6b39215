#include "game/core/Dates.h"

#include "engine/base/Preferences.h"

#include <charconv>
#include <ctime>
#include <fmt/chrono.h>

using namespace std::chrono;

// The two highest bits tell the kind of date that was stored. The ticks are in UTC whatever the kind.
static constexpr uint64_t LocalDate = 1ull << 63, TickBits = (1ull << 62) - 1;

static std::time_t UnixTime(WallTime date) { return floor<seconds>(date).time_since_epoch().count(); }

std::string WriteTicks(WallTime date) {
    uint64_t ticks = (date - YearOne).count();
    return std::to_string(int64_t(date == Never ? ticks : ticks | LocalDate));
}

std::string WriteUtcTicks(WallTime date) { return std::to_string((date - YearOne).count()); }

std::optional<WallTime> ReadTicks(const std::string& text) {
    int64_t stored = 0;
    auto [rest, error] = std::from_chars(text.data(), text.data() + text.size(), stored);
    if (error != std::errc() || *rest) return {};
    WallTime date = YearOne + WallTime::duration(stored & TickBits);
    return date <= Never ? std::optional(date) : std::nullopt;
}

static std::string WriteParts(const std::tm& parts, WallTime date) {
    return fmt::format("{:%Y-%m-%dT%H:%M:%S}.{:07}", parts, (date - floor<seconds>(date)).count());
}

std::string WriteIso(WallTime date) {
    std::tm local = fmt::localtime(UnixTime(date));
    return WriteParts(local, date) + fmt::format("{:%z}", local).insert(3, ":");      // "+0300"
}

std::string WriteUtc(WallTime date) { return WriteParts(fmt::gmtime(UnixTime(date)), date) + 'Z'; }

std::optional<WallTime> ReadIso(const std::string& text) {
    std::tm parts{};
    const char* rest = strptime(text.c_str(), "%Y-%m-%dT%H:%M:%S", &parts);
    if (!rest) return {};

    WallTime::duration fraction{};
    if (*rest == '.') {
        for (int unit = WallTime::period::den / 10; std::isdigit(*++rest); unit /= 10) {
            fraction += WallTime::duration((*rest - '0') * unit);
        }
    }
    if (!*rest) {
        parts.tm_isdst = -1;     // no offset: local time, with summer time where it applies
        return WallTime(seconds(mktime(&parts))) + fraction;
    }
    rest = strptime(rest, "%z", &parts);
    if (!rest || *rest) return {};
    seconds offset(parts.tm_gmtoff);
    return WallTime(seconds(timegm(&parts))) - offset + fraction;
}

std::string WriteUtcDay(WallTime date) { return fmt::format("{:%Y##%m##%d}", fmt::gmtime(UnixTime(date))); }

std::string WriteDay(WallTime date) { return fmt::format("{:%Y-%m-%d}", fmt::localtime(UnixTime(date))); }

std::optional<WallTime> ReadDay(const std::string& text) {
    std::tm parts{};
    const char* rest = strptime(text.c_str(), "%Y-%m-%d", &parts);
    return rest && !*rest ? std::optional(WallTime(seconds(timegm(&parts)))) : std::nullopt;
}

bool CanBe(WallTime date, WallTime now, WallTime::duration longest) {
    return date >= Launch && (date <= now + longest || now < Launch);
}

// A date that is still too far away was written while the clock was ahead, or the clock is behind now. A day later it is
// sure to have been the first; until then the stored one stays, and counts again as soon as it can be. Meanwhile all
// begins at the moment of the first doubt.
static constexpr days sure(1);

static std::string DoubtKey(const std::string& key) { return key + "_doubted"; }

static WallTime FirstDoubt(Preferences& preferences, const std::string& key, WallTime now) {
    auto doubted = ReadTicks(preferences.Text(DoubtKey(key)));
    if (doubted && *doubted <= now) return *doubted;
    preferences.Set(DoubtKey(key), WriteTicks(now));
    return now;
}

std::optional<WallTime> ReadDate(Preferences& preferences, const std::string& key, WallTime now, WallTime::duration longest) {
    static constexpr struct {
        std::optional<WallTime> (*read)(const std::string&);
        std::string (*write)(WallTime);
    } forms[] = {{ReadTicks, WriteTicks}, {ReadIso, WriteIso}, {ReadDay, WriteDay}};
    for (auto& [read, write] : forms) {
        auto date = read(preferences.Text(key));
        if (!date || date == YearOne) continue;
        if (now < Launch) return std::min(*date, now + longest);        // it is wrong now, and will be set
        if (CanBe(*date, now, longest)) {
            preferences.Delete(DoubtKey(key));
            return date;
        }
        bool isEarly = *date < Launch;
        WallTime since = isEarly ? now : FirstDoubt(preferences, key, now);
        if (isEarly || now - since >= sure) preferences.Set(key, write(since + longest));
        return since + longest;
    }
    return {};
}
