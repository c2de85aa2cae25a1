// The odds of a draw: the totals, then every idol of each rarity and every item.
#pragma once
#include "Scripts/Common/UserData/UserGacha.h"
#include "Scripts/Common/Window/VantorWindow.h"

class ProbabilityList;
struct MstGacha;

class GachaProbabilityWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const MstGacha& gacha, const std::vector<UserGachaProb>& userGachaProbList,
            const std::vector<GachaCategoryProb>& gachaCategoryProbList);

 private:
  void AddSection(const GachaCategoryProb& category, std::vector<UserGachaProb> rewards);

  Engine::Ptr<Engine::Label> _textGachaTitle, _attentionText;
  Engine::Ptr<ProbabilityList> _list;
  Engine::Ptr<Engine::Button> _buttonClose;
};
