#include "Screens/Pvp/Extra/Final/PvpExtraBracket.h"

#include "Screens/Pvp/Extra/Final/PvpExtraPlayerSlot.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

FIELDS_IN(PvpExtraBracket, Component, _slots, _winLines, _replayButtons, _userWinner, _heads, _undecidedAlpha)

static constexpr int PLAYERS = 8, ROUNDS = 3;
namespace ExtraPhase = AppConstData::Pvp::ExtraPhase;

static APIResult PlayerAt(const APIResult& tournament, int round, int position) {
  for (auto& row : tournament.Rows())
    if (row["round_id"].Or(0) == round && row["position_id"].Or(0) == position) return row;
  return {};
}

void PvpExtraBracket::Show(const APIResult& tournament, int firstRound, int phase,
                           Action<int, int> onReplay) {
  for (int players = ALL_PLAYERS >> (firstRound - 1); auto& head : _heads) {
    head->text = players > 2 ? Format("ベスト{0}", players) : players > 1 ? "決勝" : "優勝";
    players /= 2;
  }
  size_t slot = 0;
  APIResult winner;
  for (int round = firstRound; round < firstRound + ROUNDS; ++round) {
    const int decidedFrom = ExtraPhase::EXTRA_PHASE_WAIT_OPEN_ROUND_1 + round;
    const bool isDecided = phase >= decidedFrom,
               isKnown = round == FIRST_BLOCK_ROUND || phase >= decidedFrom - 1;
    winner = {};
    for (int position = 1; position <= PLAYERS >> (round - firstRound); ++position, ++slot) {
      const APIResult player = isKnown ? PlayerAt(tournament, round, position) : APIResult();
      const bool hasWon = isDecided && player["result"].Or(0) == 1;
      _slots[slot]->LoadUserData(player, ALL_PLAYERS >> (round - 1));
      _winLines[slot]->SetActive(hasWon);
      if (hasWon) winner = player;
      if (position % 2) BindReplay(_replayButtons[slot / 2], isDecided, [=] { onReplay(round, position); });
    }
  }
  _userWinner->LoadUserData(winner, ALL_PLAYERS >> (firstRound + ROUNDS - 1));
}
void PvpExtraBracket::BindReplay(const Ptr<Button>& button, bool isDecided, std::function<void()> replay) {
  button->object()->GetOrAdd<CanvasGroup>()->alpha = isDecided ? 1 : _undecidedAlpha;
  if (!isDecided) replay = [] { Tell("確認", "この試合はまだ結果が出ていません"); };
  button->OnlyOnClick(this, std::move(replay));
}
