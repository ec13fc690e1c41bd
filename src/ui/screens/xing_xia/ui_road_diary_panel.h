// Ten days on the road: where the leader is, how he is, and his diary, to which each day adds its page. What
// those at home do meanwhile stands below it in small letters. Each day stays as long as it takes to read it,
// or until the player touches the page. The diary waits while he reads back in it, and goes on faster when he
// is in a hurry. When the days are over, the way home.
#pragma once

#include "engine/loop/completion.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class NewsFromHome;

class DiaryDayLine final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(DiaryDayLine);

    // The first line of a day bears its date.
    void Bind(const std::string& date, const std::string& text);

  private:
    FIELD(Handle<Label>, dateText);
    FIELD(Handle<Label>, lineText);
};

class DiaryHomeLine final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(DiaryHomeLine);

    void Bind(const std::string& text) { homeText->SetText(text); }

  private:
    FIELD(Handle<Label>, homeText);
};

class UIRoadDiaryPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIRoadDiaryPanel);

    // Those of this period, up to today.
    void ShowDays();
    bool HasRead() const { return !isReading_ && unreadSeconds_ <= 0; }
    const engine::SpriteRef& PictureOfPlace() const { return placeImage->GetSprite(); }
    // Done when the player goes home.
    engine::Completion OfferWayHome();

  private:
    void OnOpen() override;
    void OnFrame() override;
    void ShowDay(int day, NewsFromHome& home);
    void ShowWhereHeIs();
    void SetReading(bool isReading);
    void SetHurrying(bool isHurrying);

    FIELD(Handle<Label>, dayTimeText);
    FIELD(Handle<Image>, placeImage);
    FIELD(Handle<Image>, seasonImage);
    FIELD(Handle<Label>, stateText);
    FIELD(Handle<ScrollArea>, days);
    FIELD(Handle<Node>, dayContent);
    FIELD(Handle<Label>, nothing);  // has been written yet
    FIELD(Handle<Node>, line);
    FIELD(Handle<Node>, homeLine);
    FIELD(Handle<Button>, page);
    FIELD(Handle<Node>, turnHint);
    FIELD(Handle<Button>, waitBtn);
    FIELD(Handle<Label>, waitText);
    FIELD(Handle<Button>, hurryBtn);
    FIELD(Handle<Label>, hurryText);
    FIELD(Handle<Button>, homeBtn);

    FIELD(Text, firstPicture);        // as he sets out
    FIELD(float, secondsForPage, 2);  // to read a page, and what each of its letters adds
    FIELD(float, secondsForLetter, 0.08f);
    FIELD(float, hurry, 10);          // so many times as fast, unless it matters what happened
    FIELD(int32_t, newsFromHome, 2);  // a day

    bool isReading_ = false, isHurrying_ = false, isDayImportant_ = false;
    float unreadSeconds_ = 0;
    float openedAt_ = 0;  // how far down the diary was opened; elsewhere, the player has turned the page
};

}  // namespace Vellmoor
