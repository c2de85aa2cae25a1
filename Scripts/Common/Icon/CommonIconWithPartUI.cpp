#include "Scripts/Common/Icon/CommonIconWithPartUI.h"

#include "Engine/Ui/Make.h"
#include "Scripts/Common/UI/ConstUIColor.h"

using namespace Engine;

COMPONENT(CommonIconWithPartUI)
FIELDS_IN(CommonIconWithPartUI, Component, _grayOutObj, _badgeObj, _selectIndicatorObj, _selectedEmptyObj,
          _lockIconObj, _plusBlinkingDuration)

void CommonIconWithPartUI::ResetUI() {
  for (auto& part : {_selectedEmptyObj, _selectIndicatorObj, _lockIconObj, _grayOutObj, _badgeObj})
    part->SetActive(false);
}
void CommonIconWithPartUI::PlayPlusIconAnim(bool isPlay) {
  _plusIndicatorTweener.Kill();
  if (!isPlay) return;
  auto group = _selectedEmptyObj->GetOrAdd<CanvasGroup>();
  group->alpha = 0;
  _plusIndicatorTweener = Animate(this, 0.f, 1.f, _plusBlinkingDuration, [group](float a) {
    if (group) group->alpha = a;
  });
  _plusIndicatorTweener.SetRepeat(-1, Repeat::BACK_AND_FORTH);
}
void CommonIconWithPartUI::Build(const std::string&) {
  auto cover = [&](const char* name, const BoxStyle& look) {
    auto box = Make::Box(name, object(), look);
    box->Get<Element>()->Fill();
    box->raycastTarget = false;
    box->object()->SetActive(false);
    return box->object();
  };
  auto corner = [](Ptr<Element> e, Vector2 at, Vector2 by) {
    e->anchorMin = e->anchorMax = at;
    e->position = by;
  };
  _grayOutObj = cover("GrayOut", BoxStyle::Flat({45, 40, 50, 150}, 22));
  _selectIndicatorObj = cover("SelectIndicator", {.top = {255, 67, 140, 30},
                                                  .bottom = {255, 67, 140, 70},
                                                  .radius = 24,
                                                  .border = 9,
                                                  .line = Palette::PINK});
  auto check = Make::Box(
      "Check", _selectIndicatorObj,
      {.top = {255, 110, 168}, .bottom = Palette::PINK, .radius = 34, .border = 5, .line = Palette::WHITE},
      {68, 68});
  Make::Icon("Symbol", check->object(), "check", 50, Palette::WHITE);
  _selectedEmptyObj = cover("SelectedEmpty", BoxStyle::Flat(Color::Clear()));
  auto plus = Make::Icon("Symbol", _selectedEmptyObj, "add", 96, Palette::PINK);
  plus->outlineWidth = 4;
  plus->outlineColor = Palette::WHITE;
  auto chip = Make::Box(
      "LockIcon", object(),
      {.top = {104, 90, 130}, .bottom = {70, 58, 94}, .radius = 26, .border = 4, .line = Palette::WHITE},
      {52, 52});
  corner(chip->Get<Element>(), {1, 1}, {-22, -22});
  chip->raycastTarget = false;
  Make::Icon("Symbol", chip->object(), "lock", 32, Palette::WHITE);
  _lockIconObj = chip->object();
  _lockIconObj->SetActive(false);
  _badgeObj = Make::Dot(object());
  _badgeObj->Get<Element>()->size = {38, 38};
  _badgeObj->Get<Image>()->look.radius = 19;
  _badgeObj->Get<Image>()->look.border = 4;
  _badgeObj->SetActive(false);
}
