#pragma once

// The maker's pages. Whoever publishes the game puts the real ones in their place.
namespace Links {
inline constexpr const char* share = "https://zindle.example/get";
inline constexpr const char* game = "https://zindle.example/games/{}";           // one of the maker's other games
inline constexpr const char* fromEnd = "https://zindle.example/from-the-end/{}"; // where the end of this game leads
}
