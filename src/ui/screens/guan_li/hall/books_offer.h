// One line of the sect's books that the player can act on: a way to earn more, or something that silver to
// spare would be good for. What it is, what it takes, and what comes of it.
#pragma once

#include <string>

#include "ui/framework/windows/window.h"

namespace Vellmoor {

struct WayToEarn;
struct WayToSpend;

class BooksOffer final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(BooksOffer);

    void Bind(const WayToEarn& way);
    void Bind(const WayToSpend& way);
    void WhenTouched(std::function<void()> call) { WhileInUse(goBtn->clicked, std::move(call)); }

  private:
    void Write(const std::string& icon, const std::string& what, const std::string& more,
               const std::string& number, bool isPaidByPoint);

    FIELD(Handle<Image>, kindImage);
    FIELD(Handle<Label>, whatText);
    FIELD(Handle<Node>, pointMark);
    FIELD(Handle<Label>, moreText);
    FIELD(Handle<Label>, numberText);
    FIELD(Handle<Button>, goBtn);
    FIELD(engine::Color, gains);
    FIELD(engine::Color, costs);
};

std::string WhatToDo(const WayToEarn& way);

}  // namespace Vellmoor
