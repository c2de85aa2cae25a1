// The odds of a draw as one long list: the totals of all sections, then each section with its prizes in
// pairs.
#pragma once
#include "Screens/Gacha/Probability/ProbabilityTotalRarityParts.h"
#include "Scripts/Common/UserData/UserGacha.h"

class ProbabilityList : public Engine::Component {
 public:
  HAS_FIELDS
  using Prizes = std::vector<UserGachaProb>;
  std::function<void(int64_t unitId)> OnClickIdol;  // in place of her details

  static std::string ShareText(int64_t weight, int64_t total);  // for odds that come as weights
  void AddIdols(int rank, std::string probabilityText, Prizes idols);
  void AddSection(std::string shortName, std::string heading, std::string probabilityText, Prizes prizes);
  void Show();  // once, after the last section

 private:
  struct Line {
    GachaProbParts Parts;
    std::string Heading;
  };
  void AddLines(Line heading, std::string shortName, Prizes prizes);
  void ShowProbabilityParts(int index, Engine::Ptr<Engine::SceneObject> view);

  Engine::Ptr<Engine::RowList> _verticalList;
  float _headerHeight = 0, _lineHeight = 0;
  std::vector<Line> _lines{{{.viewType = GachaProbParts::VIEW_TYPE_TOTAL_RARITY}}};
  std::vector<ProbabilityTotalRarityParts::ProbabilityRankData> _totals;
};
