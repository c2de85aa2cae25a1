// Hands the SP of the firing unit over to another.
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

using namespace StateEffectConst;

namespace {

// Moves as much SP as the receiver has room for, while the giver may pay more than arrives.
class BasicEffectTransferSPMain final : public BaseBasicEffect {
  bool OnStart(BattleUnit& giver, BattleUnit& receiver) override;
};
class BasicEffectTransferSP : public BasicEffectSettings<BasicEffectTransferSP, BasicEffectTransferSPMain> {
 public:
  static constexpr BasicEffectInfo INFO{110008, "SP譲渡", Category::SYSTEM, Style::ONE_SHOT};
  int MinCostSP = 0;  // the giver pays at least this
  FIELDS_OF(BaseBasicSettings, MinCostSP)
  std::string Detail() const override { return Engine::Format("{0}(最低消費SP:{1})", Name(), MinCostSP); }
};
bool BasicEffectTransferSPMain::OnStart(BattleUnit& giver, BattleUnit& receiver) {
  const int minCost = SettingsAs<BasicEffectTransferSP>().MinCostSP;
  // Refused before anything moves, which also keeps the payment below within what the giver has.
  if (giver.Status.Sp() < minCost) return false;
  // With 300 SP, a minimum of 200 and a receiver at 900 of 1000, 100 is handed over and the giver
  // pays 200. A full receiver gets nothing, and the minimum is still paid.
  int give = std::min(giver.Status.Sp(), receiver.Status.MaxSp - receiver.Status.Sp());
  receiver.Status.Sp(receiver.Status.Sp() + give);
  giver.Status.Sp(giver.Status.Sp() - std::max(give, minCost));
  return true;
}

BASIC_EFFECT(BasicEffectTransferSP)

}  // namespace
