#pragma once

// The maker's pages. Whoever publishes the game puts the real ones in their place.
namespace Links {
inline constexpr const char* share = "https://zindle.example/get";
inline constexpr const char* store = "https://zindle.example/rate";
inline constexpr const char* privacy = "https://zindle.example/privacy";
inline constexpr const char* terms = "https://zindle.example/terms";
inline constexpr const char* support = "support@zindle.example";
inline constexpr const char* game = "https://zindle.example/games/{}";           // one of the maker's other games
inline constexpr const char* fromEnd = "https://zindle.example/from-the-end/{}"; // where the end of this game leads
}
