// The card of one catalyst: whom it is for, its rank, icon and name, and what it does.
#pragma once
#include "Engine/Engine.h"

class BaseCatalystView : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> Set(int catalystId, bool isShortVersion);  // an unknown one leaves the card as it is
  Engine::Task<> SetRarityView(int catalystRank);
  void SetText(bool isShortVersion);
  void SetCatalystInfoButton(std::function<void()> action) {
    _catalystInfoButton->OnlyOnClick(this, std::move(action));
  }

 protected:
  Engine::Ptr<Engine::Image> _catalystIcon;
  Engine::Ptr<Engine::Button> _catalystInfoButton;

 private:
  Engine::Ptr<Engine::Image> _campIcon, _bgImage, _imgRankName;
  Engine::Ptr<Engine::Label> _catalystNameText, _catalystInfoText;
  std::vector<Engine::Color> _rankColors;  // from the lowest rank
  int _catalystId = 0;
};
