// One roll of the fan meeting: the dice, what is passed on the way, and the space on which it ends.
#include <numeric>

#include "Engine/Device/Settings.h"
#include "Sample/Server/Rivals.h"
#include "Sample/Server/SugorokuGame.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/NumberList.h"

using namespace Engine;
using namespace Sample;
using namespace Sugoroku;
using Row = Value::Map;

namespace {
// EFFECT_ROLLS is how many rolls a low, high or surprise effect lasts, and ANSWERS is the number
// of choices in a quiz.
constexpr int FACES = 6, EFFECT_ROLLS = 3, ANSWERS = 3;

// Joins numbers with commas, so {3, 5} gives "3,5" and an empty list gives an empty string.
template <class Numbers>
std::string Listed(const Numbers& numbers) {
  std::string text;
  for (auto number : numbers) text += (text.empty() ? "" : ",") + std::to_string(number);
  return text;
}
// So many different numbers below `limit`.
std::vector<int> Pick(Call& call, int count, size_t limit) {
  // A number already picked is drawn again, so `limit` must be at least `count` or the loop could
  // not end.
  std::vector<int> picked;
  while (std::ssize(picked) < count)
    if (const int one = call.Random(int(limit)); !std::ranges::count(picked, one)) picked.push_back(one);
  return picked;
}
// A facility's yield grows with its level, that of other spaces with the map's. A prank halves it.
int64_t YieldOf(SugorokuGame& game, SpaceType type, int64_t base) {
  // The product is halved in whole numbers and never falls below 1: base 5 at level 3 gives 15, or
  // 7 on a broken space. The break is looked up where the player stands, not by `type`, and counts
  // only on the own map.
  const int level = SpaceKind::Of(type).IsEnableLevelUp() ? game.LevelOf(type) : game.player.level;
  const bool isUpset = game.player.IsOnOwnMap() && game.Here().IsBroken();
  return std::max<int64_t>(base * level / (isUpset ? 2 : 1), 1);
}

// Lives for one roll and works directly on the game's state through references. _isSurprised is
// read when it is made, because Play may end the effect before the space is settled, and the last
// surprised roll must still pay gems.
class DiceTurn {
 public:
  explicit DiceTurn(SugorokuGame& game)
      : _game(game), _call(game.call), _player(game.player), _isSurprised(game.player.IsSurprised()) {}
  void Play();

 private:
  std::vector<int> ThrowDice(bool isAssisted);
  bool Walk(int steps, bool isAssisted);
  void Pass();
  void Stock();
  void Stop();
  void StopAway();
  void Grow();

  void Tell(EventType event, Row more = {});
  void Give(EventType event, SpaceType yieldOf);
  void TakeItem();
  void Gather();
  void SellMerch();
  void TellFortune();
  void AskQuiz();
  void SetEffect(DiceEffect effect, int rolls) {
    _player.dice_effect = effect, _player.dice_effect_count = rolls;
  }
  SpaceType ExpOrGem() const { return _isSurprised ? SpaceType::GEM : SpaceType::EXP; }

  SugorokuGame& _game;
  Call& _call;
  UserSugoroku& _player;
  const bool _isSurprised;
};

void DiceTurn::Play() {
  // Both are read before the walk, while the player still stands on the space from which the roll
  // starts.
  const bool isAtHome = _player.IsOnOwnMap(), isAssisted = _game.Here().space_type == SpaceType::ASSISTANT;
  if (isAssisted) _game.Here().space_type = SpaceType::NORMAL;  // it stays until it has had its effect
  const auto faces = ThrowDice(isAssisted);
  const int steps = std::accumulate(faces.begin(), faces.end(), 0);
  _call.reply["Dice"] = Listed(faces);
  // Counted down after the throw, so the effect still shapes this roll, and before the stop, so an
  // effect won there keeps its full count for the rolls to come.
  if (_player.dice_effect_count > 0 && --_player.dice_effect_count == 0) SetEffect(DiceEffect::Normal, 0);

  // A completed lap skips the stop and brings the kept gifts home. Stops on a visit give no exp or
  // score for the steps.
  if (!Walk(steps, isAssisted)) return _game.ComeHome();
  if (!isAtHome) return StopAway();
  // Copied before Stop, which may turn the space to NORMAL or move the player elsewhere.
  const SpaceType stop = _game.Here().space_type;
  Stop();
  _player.exp += 2 * steps;
  _player.reward_score += steps;
  // Growing moves the player to another map, away from a waiting assistant or a reroll just won.
  // The exp stays, so a later roll can raise the level instead.
  if (stop != SpaceType::REROLL && stop != SpaceType::ASSISTANT) Grow();
}
// The assistant's throw is a sure 6 and uses up no scripted number. Otherwise a scripted total
// comes first, then dice bent by the current effect.
std::vector<int> DiceTurn::ThrowDice(bool isAssisted) {
  if (isAssisted) return {FACES};
  const auto scripted = NumbersOf(Settings::Text("SAMPLE_DICE"));
  // The position in the script is kept in the game's counts, so it carries on from roll to roll. A
  // zero in the list is not passed over: the position stays on it and the dice are random from
  // there.
  if (int& used = _game.counts["scripted"]; used < std::ssize(scripted) && scripted[used] > 0) {
    std::vector<int> faces;
    // A total is split into dice of at most 6, so 14 becomes 6, 6, 2.
    for (int left = scripted[used++]; left > 0; left -= FACES) faces.push_back(std::min(left, FACES));
    return faces;
  }
  const DiceEffect effect = _player.dice_effect;
  // HighOnly leaves 4 to 6 and LowOnly 1 to 3. With X5 five full dice are thrown, for 5 to 30
  // steps.
  const int least = effect == DiceEffect::HighOnly ? 4 : 1, most = effect == DiceEffect::LowOnly ? 3 : FACES;
  std::vector<int> faces(effect == DiceEffect::X5 ? 5 : 1);
  for (int& face : faces) face = least + _call.Random(most - least + 1);
  return faces;
}
// False when it has completed the lap of a visit.
bool DiceTurn::Walk(int steps, bool isAssisted) {
  for (int step = 1; step <= steps; ++step) {
    // Space ids begin at 1, so on a map of 20 the step after 20 leads to 1. As no id is 0, an
    // other_start_space_id of 0 never ends a walk.
    _player.space_id = _player.space_id % int(_game.Map().size()) + 1;
    if (_player.space_id == _player.other_start_space_id) return false;
    // The last space is passed too, before Stop sees it. A market on which the roll ends is
    // therefore NORMAL by then and also gives a normal space's item.
    if (_player.IsOnOwnMap()) Pass();
    const SpaceType type = _game.Here().space_type;
    // The last space is left to Stop; taking it here as well would pay twice.
    if (isAssisted && step < steps && (type == SpaceType::EXP || type == SpaceType::GEM)) TakeItem();
  }
  return true;
}
void DiceTurn::Pass() {
  constexpr int LAP_EXP = 20;
  switch (_game.Here().space_type) {
    case SpaceType::START:
      _game.Refill();
      ++_game.counts["laps"];
      // Counts at once, so the lap can bring the level that Grow checks at the end of this roll.
      _player.exp += LAP_EXP;
      for (auto bonus : {SpaceType::START, SpaceType::GOLD, SpaceType::GEM}) Give(EventType::GetItem, bonus);
      return;
    case SpaceType::MARKET:
      // Told before the space changes, because Tell reports the type that the space has at that
      // moment.
      Tell(EventType::Market);
      _game.Here().space_type = SpaceType::NORMAL;
      return Stock();
    case SpaceType::WAITING_ROOM:
      Tell(EventType::WaitingRoom, {{"detail", _game.PlaceGuard() ? "placed" : ""}});
      return;
    default:
      return;
  }
}
void DiceTurn::Stock() {
  // Each new offer beyond MOST pushes out the one at the front, the oldest: with 7 in stock, three
  // new ones drop the first two.
  constexpr int AT_A_TIME = 3, MOST = 8, LASTS_SECONDS = 24 * 3600;
  for (int i = 0; i < AT_A_TIME; ++i) {
    UserSugorokuMarketGoods offer{.goods_index = _call.NewSmallId(), .limit_second = LASTS_SECONDS};
    Fill(offer, _game.NextOf("SugorokuOffer"));
    offer.create_time = _call.now;
    _game.goods.push_back(offer);
    if (_game.goods.size() > MOST) _game.goods.erase(_game.goods.begin());
  }
}
// Settles the space by its type, at home and on visits. The range checks rely on the numbered
// kinds standing next to each other in the enum.
void DiceTurn::Stop() {
  using enum SpaceType;
  UserSugorokuMap& here = _game.Here();
  const SpaceType type = here.space_type;
  // Only the player's own facilities learn from a stop, and they do so before the branches below
  // return.
  if (auto* facility = _game.OwnLevel(type); facility && _player.IsOnOwnMap())
    facility->exp += SpaceKind::Of(type).exp;

  if (type == NORMAL || type == EXP || type == GEM || type == GOLD) return TakeItem();
  if (type >= MINI_LIVE_1 && type <= MINI_LIVE_3) return Give(EventType::GetItem, type);
  if (type >= PRESENT_BOX_1 && type <= PRESENT_BOX_3) return Give(EventType::PresentBox, type);
  if (type >= MERCH_1 && type <= MERCH_3) return SellMerch();
  if (type >= RANDOM_1 && type <= RANDOM_4) return TellFortune();
  if (type >= QUIZ_1 && type <= QUIZ_3) return AskQuiz();
  if (type == GATHER) return Gather();
  if (type == OTHER_MAP) ++_player.visit_other_count;
  if (type == OTHER_MAP_REVENGE) ++_player.visit_other_revenge_count;
  if (type == ASSISTANT) Tell(EventType::Assistant);
  if (type == SURPRISE) {
    Tell(EventType::Surprise);
    SetEffect(DiceEffect::Surprise, EFFECT_ROLLS);
  }
  if (type == REROLL) {
    Tell(EventType::Reroll);
    here.space_type = NORMAL;
    // Roll uses this up in place of a die, the next time the player rolls at home.
    _game.has_free_roll = true;
  }
}
void DiceTurn::StopAway() {
  constexpr int GEMS_LOST = 100;
  UserSugorokuMap& here = _game.Here();
  // Each kept gift is halved and rounded down, so 5 leaves 2 and a single one is lost. The player
  // stays on the space, where Roll refuses until the capture has ended.
  if (_game.IsCaptured()) {
    for (auto& gift : _game.kept) gift.amount /= 2;
    std::erase_if(_game.kept, [](auto& gift) { return gift.amount == 0; });
    Tell(EventType::Captured);
  } else if (here.space_type == SpaceType::MINUS_GEM) {
    // The first kept gift must be the gems here; `at` throws when nothing is kept. Of 250 gems 100
    // go and the visit continues; of 60 all go and it ends.
    int& gems = _game.kept.at(0).amount;
    const int lost = std::min(gems, GEMS_LOST);
    gems -= lost;
    Tell(EventType::MinusGem, {{"item_id", GEM}, {"amount", lost}, {"rest", gems}});
    here.space_type = SpaceType::NORMAL;
    if (gems > 0) return;
    // Comes after Tell and the last use of `gems`, which refers into this entry. Once it is gone,
    // ComeHome brings only the other gifts.
    _game.kept.erase(_game.kept.begin());
    _game.ComeHome();
  } else {
    Stop();
    // Only a revenge visit breaks spaces, and only after the stop has been settled.
    if (!_player.is_revenge_other || !here.IsBreakable() || here.IsBroken()) return;
    Tell(EventType::BreakSpace);
    SugorokuGame::Break(_game.away, here.space_type, _call.Player("UserStatus"));
  }
}
void DiceTurn::Grow() {
  // No row for the next level means the highest is reached. One roll raises the level by one at
  // most, however much exp there is.
  auto* next = Content::Find("MstSugorokuMapLevelStatus", "map_level", _player.level + 1);
  if (!next || _player.exp < next->Get("exp").Or(0)) return;
  _call.reply["LevelUp"] = ++_player.level;
  // The level must be raised first, since MoveIn picks the map by it.
  _game.MoveIn();
}

// ---------------------------------------------------------------- outcomes
void DiceTurn::Tell(EventType event, Row more) {
  more["event_type"] = int(event);
  more["space_id"] = _player.space_id;
  more["space_type"] = int(_game.Here().space_type);
  _call.reply["Reward"].EditList().push_back(std::move(more));
}
void DiceTurn::Give(EventType event, SpaceType yieldOf) {
  const SpaceKind& kind = SpaceKind::Of(yieldOf);
  const int64_t amount = YieldOf(_game, yieldOf, kind.amount);
  _game.Earn(kind.item_id, amount);
  Tell(event, {{"item_id", kind.item_id}, {"amount", amount}});
}
void DiceTurn::TakeItem() {
  // A reference, so the last line empties the space itself, after Give has used its old type.
  SpaceType& type = _game.Here().space_type;
  Give(EventType::GetItem, type == SpaceType::EXP ? ExpOrGem() : type);
  type = SpaceType::NORMAL;
}
void DiceTurn::Gather() {
  std::vector<int> emptied;
  for (auto& space : _game.Map())
    if (space.space_type == SpaceType::EXP) {
      emptied.push_back(space.space_id);
      space.space_type = SpaceType::NORMAL;
    }
  const SpaceKind& kind = SpaceKind::Of(ExpOrGem());
  // The yield is rounded for one space and then multiplied: 7 from each of 4 spaces makes 28. With
  // no EXP space left the amount is 0, and the event is told all the same.
  const int64_t amount = YieldOf(_game, kind.space_type, kind.amount) * std::ssize(emptied);
  _game.Earn(kind.item_id, amount);
  Tell(EventType::Gather, {{"item_id", kind.item_id}, {"amount", amount}, {"detail", Listed(emptied)}});
}
// The cells of the third reel multiply by 5 down to 1; the high ones are rare.
void DiceTurn::SellMerch() {
  constexpr int MULTIPLIER_CELLS[] = {0, 1, 2, 2, 3, 3, 3, 4, 4, 4}, HIGHEST = 5;
  std::vector<int64_t> prizes;  // item and amount of each
  for (auto& prize : Content::Table("SugorokuSlotPrize"))
    prizes.insert(prizes.end(),
                  {prize["item_id"].Or(0), YieldOf(_game, _game.Here().space_type, prize["amount"].Or(0))});
  // The first two reels are drawn independently, so both may show the same prize, which is then
  // paid twice.
  const int count = int(prizes.size() / 2), left = _call.Random(count), centre = _call.Random(count);
  // Cell 0 gives 5 times and cell 4 once. Of the ten cells one gives 5, one 4, two 3, three 2 and
  // three 1.
  const int right = MULTIPLIER_CELLS[_call.Random(std::size(MULTIPLIER_CELLS))], times = HIGHEST - right;

  std::vector<int64_t> detail;
  for (int cell : {left, centre}) {
    _game.Earn(int(prizes[2 * cell]), prizes[2 * cell + 1] * times);
    // The amounts here are without the multiplier, which follows on its own in `times`. The client
    // reads the list by position, so the order must stay.
    detail.insert(detail.end(), {prizes[2 * cell], prizes[2 * cell + 1]});
  }
  detail.insert(detail.end(), {times, left, centre, right, count});
  Tell(EventType::Merch, {{"detail", Listed(detail) + "," + Listed(prizes)}});
}
void DiceTurn::TellFortune() {
  const Value& event = _game.NextOf("SugorokuRandomEvent");
  Tell(EventType::Random, {{"detail", Format("{0}#{1}#{2}", event["kind"].ToText(), event["title"].ToText(),
                                             event["message"].ToText())}});
  // Moves without passing anything, so a jump to the start brings no lap bonus. The map must have
  // a space of the wanted type, as the result of the search is used unchecked.
  auto jumpTo = [this](SpaceType type) {
    _player.space_id = std::ranges::find(_game.Map(), type, &UserSugorokuMap::space_type)->space_id;
  };
  switch (event["kind"].To<RandomEvent>()) {
    case RandomEvent::GetItem:
      return Give(EventType::GetItem, _game.Here().space_type);
    case RandomEvent::DiceLowOnly:
      return SetEffect(DiceEffect::LowOnly, EFFECT_ROLLS);
    case RandomEvent::DiceHighOnly:
      return SetEffect(DiceEffect::HighOnly, EFFECT_ROLLS);
    case RandomEvent::DiceX5:
      return SetEffect(DiceEffect::X5, 1);
    case RandomEvent::JumpToStart:
      return jumpTo(SpaceType::START);
    case RandomEvent::JumpToMiniLive:
      jumpTo(SpaceType::MINI_LIVE_1);
      // The new space is settled as if the dice had led there.
      return Stop();
  }
}
// By turns about an idol's hobby and about the strongest of three players.
void DiceTurn::AskQuiz() {
  SugorokuQuiz& quiz = _game.quiz;
  if (_game.counts["questions"]++ % 2 == 0) {
    auto& idols = Content::Table("MstCharacter");
    const auto three = Pick(_call, ANSWERS, idols.size());
    // Answer ids run from 1 in the order of `three`, hence the 1 added to the index.
    _game.right_answer = 1 + _call.Random(ANSWERS);
    quiz = {QuizTypeUnit, Format("「{0}」が趣味のアイドルは誰でしょう？",
                                 idols[three[_game.right_answer - 1]]["hobby"].ToText())};
    for (int i : three)
      quiz.answer.push_back({.answer_id = int(quiz.answer.size()) + 1,
                             .name = idols[i]["short_name"].ToText(),
                             .unit_id = idols[i]["default_unit_id"].Or(0)});
  } else {
    const auto three = Pick(_call, ANSWERS, Rival::All().size());
    // The lowest index wins because the rivals are listed from the strongest down: picks 7, 2, 9
    // make answer 2 right.
    _game.right_answer = 1 + int(std::ranges::min_element(three) - three.begin());
    quiz = {QuizTypeRanking, "この中で、アイドル力がいちばん高いプロデューサーは誰でしょう？"};
    for (int i : three) {
      quiz.answer.push_back({.answer_id = int(quiz.answer.size()) + 1});
      // The power is passed as 0, since the real figure would give the answer away.
      Fill(quiz.answer.back(), Rival::All()[i].Row({{"total_power", 0}}));
    }
  }
  // Fixed now, because the player's place and level may differ when the answer comes.
  _game.quiz_prize =
      int(YieldOf(_game, _game.Here().space_type, SpaceKind::Of(_game.Here().space_type).amount));
  Tell(EventType::Quiz, SugorokuGame::ToValue(quiz).AsMap());
}
}  // namespace

void SugorokuGame::Roll() {
  // Refusals come before anything is spent or counted.
  if (IsCaptured()) return call.Refuse("警備員に捕まっています");
  // Rolls on a visit cost no dice, and the short circuit leaves a free roll unspent until the
  // player is home.
  if (player.IsOnOwnMap() && !std::exchange(has_free_roll, false)) {
    if (player.dice < 1) return call.Refuse("サイコロがありません");
    --player.dice;
  }
  quiz = {};  // who rolls on has passed it over
  ++counts["rolls"];
  DiceTurn(*this).Play();
  Send();
}
void SugorokuGame::AnswerQuiz(int answerId) {
  // The exchange clears the quiz whatever the answer, so there is one try; a second call finds no
  // quiz and ends here.
  if (!std::exchange(quiz, {}).quiz_type || answerId != right_answer) return;
  Earn(GEM, quiz_prize);
  ++counts["quizzes"];
  call.reply["QuizReward"] = Content::List{Row{{"item_id", GEM}, {"amount", quiz_prize}}};
  Send();
}
