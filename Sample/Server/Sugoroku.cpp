// The operations of the fan meeting.
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Rivals.h"
#include "Sample/Server/SugorokuGame.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"

using namespace Engine;
using namespace Sample;
using namespace Sugoroku;
using Row = Value::Map;
using Game = SugorokuGame;

static constexpr auto NO_GEMS = "ジェムが足りません", NO_TICKET = "訪問チケットがありません";

// The kinds that can level up share the one curve in SugorokuFacilityLevel, the table that
// levelUpSpace checks, so three such kinds and five levels give 15 rows.
static std::vector<MstSugorokuSpaceExp> SpaceExpTable() {
  std::vector<MstSugorokuSpaceExp> table;
  for (auto& kind : SpaceKind::All())
    if (kind.IsEnableLevelUp())
      for (auto& step : Content::Table("SugorokuFacilityLevel"))
        table.push_back({kind.space_type, step["level"].Or(0), step["exp"].Or(0)});
  return table;
}

// ---------------------------------------------------------------- playing
OPERATION(Sugoroku, index) {
  Game game(call);
  // Taking the list out empties it before the destructor stores the game, so each gift is handed
  // over once.
  const Value presents = Game::ToValue(std::exchange(game.left_by_visitors, {}));
  for (auto& gift : presents.AsList()) Receive(call, gift);
  call.reply["MasterData"] = Row{{"MstSugorokuMapLevelStatus", Content::Table("MstSugorokuMapLevelStatus")},
                                 {"MstSugorokuSpaceType", Game::ToValue(SpaceKind::All())},
                                 {"MstSugorokuSpaceExp", Game::ToValue(SpaceExpTable())}};
  game.Send();
  auto& data = call.reply["UserData"].EditMap();
  data["UserSugorokuVisitLog"] = Game::ToValue(game.log);
  data["UserSugorokuVisitorReward"] = presents;
  data["UserSugorokuQuiz"] = Game::ToValue(game.quiz);
}
OPERATION(Sugoroku, rollDice) { Game(call).Roll(); }
OPERATION(Sugoroku, answerQuiz) { Game(call).AnswerQuiz(int(call.Number("answer_id"))); }
OPERATION(Sugoroku, buyDice) {
  Game game(call);
  const int64_t count = call.Count("count");
  // With a daily limit of 5 and 3 already bought, 2 more pass and 3 are refused. The constructor
  // has reset the count if the day is new.
  if (count < 1 || count > game.Status().dice_buy - game.player.buy_dice_count)
    return call.Refuse("本日サイコロを買える回数を超えました");
  if (!call.Pay(GEM, count * DicePrice)) return call.Refuse(NO_GEMS);
  game.player.dice += int(count);
  game.player.buy_dice_count += int(count);
  game.Send();
}

// ---------------------------------------------------------------- the own map
OPERATION(Sugoroku, levelUpSpace) {
  Game game(call);
  if (auto* facility = game.OwnLevel(SpaceType(call.Number("space_type")))) {
    auto* next = Content::Find("SugorokuFacilityLevel", "level", facility->level + 1);
    // The client names the level it expects, so a repeated request cannot climb twice: at level 3
    // only 4 passes, and at level 4 it no longer does. The exp is compared but not spent, so the
    // table holds totals.
    if (next && next->Get("level") == call.Number("level") && facility->exp >= next->Get("exp").Or(0)) {
      ++facility->level;
      ++game.counts["upgrades"];
    }
  }
  game.Send();
}
OPERATION(Sugoroku, repairSpace) {
  Game game(call);
  const auto type = SpaceType(call.Number("space_type"));
  if (std::ranges::none_of(game.home,
                           [=](auto& space) { return space.space_type == type && space.IsBroken(); }))
    return call.Refuse("整理の必要はありません");
  if (!call.Pay(GEM, RepairGem)) return call.Refuse(NO_GEMS);
  // One payment mends all spaces of this type, because a nil breaker makes Break clear their
  // damage.
  Game::Break(game.home, type, {});
  game.Send();
}
OPERATION(Sugoroku, getMapLevelDetail) {
  call.reply["MasterData"] = Row{{"MstSugorokuMapLevelDetail", Content::Table("MstSugorokuMapLevelDetail")}};
}
OPERATION(Sugoroku, getVisitLog) {
  Game game(call);
  call.reply["UserData"] = Row{{"UserSugorokuVisitLog", Game::ToValue(game.log)},
                               {"UserSugorokuVisitorCount", game.counts.Get("SugorokuVisitor")}};
}

// ---------------------------------------------------------------- visits
static int& TicketsOf(Game& game) {
  return game.call.Number("is_revenge") ? game.player.visit_other_revenge_count
                                        : game.player.visit_other_count;
}
// The choice depends on the number of visits, so it stays the same until Leave raises that. With
// 20 rivals and 5 visits the indexes are 5, 14, 3 and 12. They differ unless the number of rivals
// divides 9, 18 or 27; with 9, all four would be the same rival.
static Content::List Candidates(Game& game) {
  constexpr int COUNT = 4, APART = 9;
  Content::List rows;
  for (int i = 0; i < COUNT; ++i) {
    const Rival& rival = Rival::All()[(game.counts.Get("visits") + i * APART) % Rival::All().size()];
    rows.push_back(rival.Row({{"sugoroku_level", SugorokuLevelOf(rival)},
                              {"login_time", game.call.Time(-3600 * rival.HoursAway())}}));
  }
  return rows;
}
// A draw holds until its ticket is spent.
OPERATION(Sugoroku, lotOther) {
  constexpr int GEMS_TO_GUARD = 300;
  Game game(call);
  if (!game.player.IsOnOwnMap() || TicketsOf(game) < 1) return call.Refuse(NO_TICKET);
  int& drawn = game.player.next_other_map_id;
  // Zero means that no draw is pending. A revenge makes no draw and leaves a pending one alone, as
  // it leads straight to the choice of a rival.
  if (!drawn && !call.Number("is_revenge")) drawn = game.NextOf("SugorokuDraw")["map_id"].Or(0);
  const int mapId = call.Number("is_revenge") ? SpecialMapIDOtherUser : drawn;
  call.reply["next_other_map_id"] = mapId;
  // The player must still choose a host here, so no ticket is spent yet; visitOther takes it.
  if (mapId == SpecialMapIDOtherUser) {
    call.reply["OtherUserData"] = Candidates(game);
    call.reply["UserSugorokuVisitLog"] = Game::ToValue(game.log);
    return;
  }
  --TicketsOf(game);
  game.Leave(std::exchange(drawn, 0));
  if (mapId == SpecialMapIDMinusGem) {
    // Earn pays out at once on the own map, so this has to follow Leave for the gems to end up
    // among the kept rewards.
    game.Earn(GEM, GEMS_TO_GUARD);
    call.reply["add_keep_gem"] = GEMS_TO_GUARD;
  }
  game.Send();
}
OPERATION(Sugoroku, visitOther) {
  Game game(call);
  auto* host = Rival::Find(call.Number("other_user_id"));
  if (!host) return call.Refuse("プレイヤーが見つかりません");
  if (!game.player.IsOnOwnMap() || TicketsOf(game) < 1) return call.Refuse(NO_TICKET);
  --TicketsOf(game);
  game.player.is_revenge_other = call.Number("is_revenge") != 0;
  if (!game.player.is_revenge_other) game.player.next_other_map_id = 0;
  game.Leave(SpecialMapIDOtherUser, host);
  game.Send();
}
OPERATION(Sugoroku, getCurrentKeepReward) {
  call.reply["UserData"] = Row{{"UserSugorokuKeepReward", Game::ToValue(Game(call).kept)}};
}
OPERATION(Sugoroku, userCamouflageItem) {
  Game game(call);
  // Pay stands last so that the item is spent only when the other conditions hold.
  if (!game.player.IsOnOtherUserMap() || game.player.camouflaged || !call.Pay(CamouflageItemID, 1))
    return call.Refuse("いまは使えません");
  game.player.camouflaged = 1;
  game.Send();
}
OPERATION(Sugoroku, payPenalty) {
  Game game(call);
  if (!game.IsCaptured()) return call.Refuse("捕まっていません");
  if (!call.Pay(ReleaseItemIDOnCaptured, 1) && !call.Pay(GEM, ReleaseGemPriceOnCaptured))
    return call.Refuse(NO_GEMS);
  game.Here().unit_place_id = 0;
  game.Send();
}
OPERATION(Sugoroku, returnToSelfMap) {
  Game game(call);
  if (!game.IsCaptured()) return call.Refuse("捕まっていません");
  // ComeHome also hands over the rewards in kept, so they still reach the player.
  game.ComeHome();
  game.Send();
}

// ---------------------------------------------------------------- exchanges
OPERATION(Sugoroku, buyGoods) {
  Game game(call);
  auto offer =
      std::ranges::find(game.goods, call.Number("goods_index"), &UserSugorokuMarketGoods::goods_index);
  if (offer == game.goods.end() || offer->EndTime() < call.now) return call.Refuse("交換期限が過ぎています");
  if (!call.Pay(offer->payment_item_id, offer->payment_amount)) return call.Refuse("アイテムが足りません");
  Grant(call, {Row{{"gift_type", int(offer->item_type)},
                   {"gift_id", offer->item_id},
                   {"amount", offer->amount},
                   {"detail_id_1", offer->camp_id}}});
  // Erasing makes each offer good for one purchase. It comes after Grant because the iterator is
  // no longer valid afterwards.
  game.goods.erase(offer);
  game.Send();
}
OPERATION(Sugoroku, getRewardScore) { call.reply["RewardScore"] = Content::Table("SugorokuScorePresent"); }
OPERATION(Sugoroku, acquireRewardScore) {
  constexpr int PRICE = 100;
  Game game(call);
  auto* present = Content::Find("SugorokuScorePresent", "item_id", call.Number("item_id"));
  // The price is the same for all presents: a score of 250 buys two and leaves 50.
  if (!present || game.player.reward_score < PRICE) return call.Refuse("スコアが足りません");
  game.player.reward_score -= PRICE;
  Receive(call, ItemGift(present->Get("item_id").Or(0), present->Get("amount").Or(0)));
  call.reply["ItemId"] = present->Get("item_id");
  call.reply["Amount"] = present->Get("amount");
  game.Send();
}
OPERATION(Sugoroku, getAchievement) {
  call.reply["MasterData"] = Row{{"MstSugorokuAchievement", Game(call).Achievements()}};
}
OPERATION(Sugoroku, recieveAchievementReward) {
  Game game(call);
  for (auto& row : game.Achievements()) {
    MstSugorokuAchievement step;
    Fill(step, row);
    // The receive_id is the number of steps already received in the series. Taking a reward raises
    // it from, say, 2 to 3, so a repeated request with 2 matches no row and is refused below.
    if (step.series_id != call.Number("series_id") || step.receive_id != call.Number("receive_id") ||
        !step.IsReceivable())
      continue;
    const Value& gift = row["reward_list"].AsList().at(0);
    if (gift["gift_type"] == int(GiftData::GiftType::SUGOROKU)) {
      const int dice = game.player.dice + gift["amount"].Or(0);
      call.reply["dice_is_over"] = int(dice > game.Status().dice_max);
      // Dice are all or nothing: with 8 held, a maximum of 10 and a reward of 3, the call ends
      // here with the flag set. The series counter has not moved yet, so the reward can be claimed
      // later.
      if (dice > game.Status().dice_max) return;
      call.reply["dice"] = game.player.dice = dice;
      call.reply["AddGift"] = row["reward_list"];
    } else {
      Grant(call, {gift});
    }
    // Achievements reads this counter as the steps received, so it must rise before the list is
    // built again for the reply.
    ++game.counts["series" + std::to_string(step.series_id)];
    call.reply["MasterData"] = Row{{"MstSugorokuAchievement", game.Achievements()}};
    return;
  }
  call.Refuse("この報酬は受け取れません");
}
