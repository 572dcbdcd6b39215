#pragma once
#include "engine/scene/Node.h"

#include <tuple>

// One piece, or several of which the same is said.
class Each {
public:
    template <std::convertible_to<Node&> One> Each(One&& piece) : pieces{&static_cast<Node&>(piece)} {}
    template <class Some> requires requires(const Some& some) { some.begin(); }
    Each(const Some& some) : isList(true) { for (Node& piece : some) pieces.push_back(&piece); }

    std::vector<Node*> pieces;
    bool isList = false;
};

// What follows for each of them. It may ask which one it was, by its number or as a piece: [this](int coin) or
// [this](Node& coin); between two lists it can ask for both.
class EachAction {
public:
    template <std::copy_constructible Call> requires (!std::same_as<Call, EachAction>)
    EachAction(Call call) : run(Ask(std::move(call), &Call::operator())) {}

    // Calls back with each piece and what it is to do.
    template <class Say> void Tell(const Each& all, Say say) const {
        for (size_t i = 0; i < all.pieces.size(); i++) say(*all.pieces[i], For({{all.pieces[i], int(i)}}));
    }
    template <class Say> void Tell(const Each& all, const Each& others, Say say) const {
        for (size_t i = 0; i < all.pieces.size(); i++)
            for (size_t j = 0; j < others.pieces.size(); j++) {
                std::vector<One> ones;
                if (all.isList || !others.isList) ones.push_back({all.pieces[i], int(i)});
                if (others.isList || !all.isList) ones.push_back({others.pieces[j], int(j)});
                say(*all.pieces[i], *others.pieces[j], For(std::move(ones)));
            }
    }

private:
    struct One {
        Node* piece;
        int number;
        template <class Wanted> Wanted As() const {
            if constexpr (std::integral<Wanted>) return number;
            else return static_cast<Wanted>(*piece);
        }
    };
    using Run = std::function<void(const std::vector<One>&)>;
    template <class Call, class Result, class... Wanted> static Run Ask(Call call, Result (Call::*)(Wanted...) const) {
        if constexpr (sizeof...(Wanted) == 0) return [call = std::move(call)](auto&) { call(); };
        else return [call = std::move(call)](const std::vector<One>& ones) {
            size_t i = 0;
            std::apply(call, std::tuple<Wanted...>{ones.at(i++).template As<Wanted>()...});      // in this order
        };
    }
    Action For(std::vector<One> ones) const {
        return [run = run, ones = std::move(ones)] { run(ones); };
    }
    Run run;
};
