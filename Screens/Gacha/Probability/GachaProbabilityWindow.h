// The odds of a draw: the totals, then every idol of each rarity and every item.
#pragma once
#include "Screens/Gacha/Probability/ProbabilityTotalRarityParts.h"
#include "Scripts/Common/UserData/UserGacha.h"
#include "Scripts/Common/Window/VantorWindow.h"

struct MstGacha;

class GachaProbabilityWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const MstGacha& gacha, const std::vector<UserGachaProb>& userGachaProbList,
            const std::vector<GachaCategoryProb>& gachaCategoryProbList);

 private:
  using VantorWindow::Init;
  void AddSection(const GachaCategoryProb& category, std::vector<UserGachaProb> rewards);
  void ShowProbabilityParts(int index, Engine::Ptr<Engine::SceneObject> view);
  float HeightOf(const GachaProbParts& parts) const;

  Engine::Ptr<Engine::Label> _textGachaTitle, _attentionText;
  Engine::Ptr<Engine::RowList> _verticalList;
  Engine::Ptr<Engine::Button> _buttonClose;
  float _headerHeight = 0, _lineHeight = 0;
  std::vector<GachaProbParts> _probPartsList;
  std::vector<ProbabilityTotalRarityParts::ProbabilityRankData> _totals;
};
