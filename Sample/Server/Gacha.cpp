// The gacha of the sample world: its pages, draws by grade and label, the bonus gauge, odds and history.
#include "Sample/Server/Gacha.h"

#include "Engine/Device/Settings.h"
#include "Sample/Server/Daily.h"
#include "Sample/Server/Draws.h"
#include "Sample/Server/Events.h"
#include "Sample/Server/Lines.h"
#include "Sample/Server/Matches.h"
#include "Sample/Server/Missions.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"
#include "Screens/Gacha/GachaCamp.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Const/GachaConst.h"
#include "Scripts/Const/MissionConst.h"

using namespace Engine;
using namespace Sample;
using enum GachaConst::Category;
using Row = Value::Map;
using Rows = Value::List;

namespace {
constexpr int UNIT = int(GiftData::GiftType::UNIT), ITEM = int(GiftData::GiftType::ITEM);
constexpr int ALL = 10000, TOP_GRADE = 3, KEPT_HISTORY = 100;

Row& RowOf(Call& call, const char* table, const char* key, const Value& value) {  // made if need be
  if (!call.Find(table, key, value)) call.Player(table).EditList().push_back(Row{{key, value}});
  return *call.Find(table, key, value);
}
void Add(Value& count, int more) { count = count.Or(0) + more; }

bool IsOffered(Call& call, const Value& pageId) {
  auto* page = Content::Find("MstGachaPage", "page_id", pageId);
  const int firstDays = page ? page->Get("first_days").Or(0) : 0;
  return !firstDays || Period::Of(call, firstDays).number == 0;
}
void SendPages(Call& call) {
  auto& master = call.reply["MasterData"].EditMap();
  for (auto* table : {"MstGacha", "MstGachaPage", "MstGachaSchedule", "MstGachaCampPrice"}) {
    master[table] = Content::Table(table);
    std::erase_if(master[table].EditList(), [&](auto& row) { return !IsOffered(call, row["page_id"]); });
  }
  for (auto& schedule : master["MstGachaSchedule"].EditList())
    schedule.EditMap()["close_view"] = Period::Season(call).CloseText();
  for (auto* table : {"MstGachaBonus", "MstGachaBonusReward"}) master[table] = Content::Table(table);
}
void OpenCamp(Call& call, int pageId, bool isTodays) {
  call.Player("UserGachaCamp")
      .EditList()
      .push_back(Row{{"page_id", pageId},
                     {"state", int(isTodays)},
                     {"open", Value(call.now.Date()).ToText()},
                     {"close", Value(call.now.Date().AddDays(1)).ToText()}});
}
// Free draws, the open label and the counts of days and months begin anew.
void BeginDay(Call& call) {
  const std::string last = std::exchange(call.player["gacha_day"], Today(call)).ToText();
  if (last == Today(call)) return;
  call.player["UserGachaFree"] = Rows{};
  call.player["UserGachaCamp"] = Rows{};
  const int todaysCamp = last.empty() ? 0 : (call.player["gacha_camp"].Or(0) + 1) % GachaCamp::CAMP_NUM;
  call.player["gacha_camp"] = todaysCamp;
  OpenCamp(call, GachaCamp::PageID(todaysCamp), true);
  for (auto& choice : call.Player("UserGachaChoice").EditList())
    choice.EditMap()["last_day_main_item_count"] = 0;
  if (last.substr(0, 7) != Today(call).substr(0, 7))
    for (auto& select : call.Player("UserSelectGacha").EditList()) select.EditMap()["amount"] = 0;
}
int FreeDraws(Call& call, const Value& gacha) {
  auto* used = call.Find("UserGachaFree", "gacha_id", gacha["gacha_id"]);
  return gacha["free_count"].Or(0) - (used ? used->Get("draw_count").Or(0) : 0);
}

// ---------------------------------------------------------------- prizes
std::vector<int> Candidates(int grade, int camp = 0) {
  std::vector<int> found;
  for (auto& unit : Content::Table("MstUnit"))
    if (unit["grade"].Or(0) == grade && (!camp || unit["camp_id"].Or(0) == camp) && !unit["is_enemy"].Or(0))
      found.push_back(unit["unit_id"].Or(0));
  return found;
}
// Whom the select page offers. Whoever is chosen comes again and again, and a second guest is of no use.
std::vector<int> Choosable() {
  auto found = Candidates(TOP_GRADE);
  std::erase_if(found, IsGuest);
  return found;
}
Row IdolPrize(int unitId) {
  return {{"gift_type", UNIT},
          {"gift_id", unitId},
          {"detail_id_1", FirstRankOf(unitId)},
          {"detail_id_2", 1},
          {"amount", 1}};
}
struct Category {
  int rate;
  Rows prizes;  // all as likely
};
// Nobody draws a memory that she has already.
Rows ItemsOf(Call& call, int lotId) {
  Rows items;
  for (auto& item : Content::Table("GachaItem"))
    if (const int only = item["lot_id"].Or(0);
        (!only || only == lotId) && !IsSparePiece(call, item["gift_id"].Or(0)))
      items.push_back(item);
  return items;
}
// With a chosen idol, she is the only one of the top grade.
std::vector<Category> CategoriesOf(Call& call, int lotId, int chosenUnitId) {
  std::vector<Category> all;
  int left = ALL;
  for (auto& rate : Content::Table("GachaRate")) {
    if (rate["lot_id"].Or(0) != lotId) continue;
    const int grade = rate["grade"].Or(0);
    Rows prizes;
    for (int unitId : chosenUnitId&& grade == TOP_GRADE ? std::vector{chosenUnitId}
                                                        : Candidates(grade, rate["camp_id"].Or(0)))
      prizes.push_back(IdolPrize(unitId));
    left -= all.emplace_back(rate["rate"].Or(0), std::move(prizes)).rate;
  }
  all.emplace_back(left, ItemsOf(call, lotId));
  return all;
}
Row Pick(Call& call, const std::vector<Category>& categories) {
  int at = call.Random(ALL);
  auto category = std::ranges::find_if(categories, [&](auto& one) { return (at -= one.rate) < 0; });
  return DrawAny(call, category->prizes).AsMap();
}
// Hands it over, and tells of it: an idol who is there already comes as her crystal.
Row Grant(Call& call, Row drawn) {
  Row prize = AsReceived(call, drawn).AsMap();
  const int id = prize["gift_id"].Or(0);
  const bool isIdol = prize["gift_type"].Or(0) == UNIT,
             isNew = isIdol && !call.Find("UserUnitStatus", "unit_id", id);
  Receive(call, drawn);
  if (isNew) {
    prize["is_new"] = 1;
    for (auto& line : FirstWords(call, {id}))
      for (auto* key : {"serif", "voice_path"}) prize[key] = line[key];
  } else if (isIdol) {
    const int crystal = CrystalOf(id, FirstRankOf(id));
    prize = {{"gift_type", ITEM}, {"gift_id", crystal}, {"rank_up_item_id", crystal}, {"amount", 1}};
  }
  return prize;
}

const Row* GuaranteeOf(const Value& pageId, const Value& unitId) {
  for (auto& candidate : Content::Table("MstGachaChoiceGuaranteed"))
    if (candidate["page_id"] == pageId && candidate["unit_id"] == unitId) return &candidate.AsMap();
  return nullptr;
}
// Who is no longer offered is no choice any more: the page asks anew.
Row& ChoiceOn(Call& call, const Value& pageId) {
  Row& choice = RowOf(call, "UserGachaChoice", "page_id", pageId);
  if (!GuaranteeOf(pageId, choice["selected_unit_id"])) choice["selected_unit_id"] = 0;
  return choice;
}

// How often a month the chosen idol may come; special missions raise it.
int SelectLimit(Call& call) {
  using enum MissionConst::ExtendRewardMission::BuffType;
  return Content::Folder("World").At("SelectGachaLimit").Or(0) +
         int(PermanentBonus(call, int(BUFF_TYPE_SELECT_GACHA)));
}

// ---------------------------------------------------------------- one draw
class Draw {
 public:
  Draw(Call& call, const Row& gacha)
      : _call(call),
        _gacha(gacha),
        _page(*Content::Find("MstGachaPage", "page_id", gacha.At("page_id"))),
        _category(GachaConst::Category(_page["category"].Or(0))),
        _amount(_gacha["amount"].Or(1)) {}

  std::vector<Category> Categories() {
    return CategoriesOf(_call, _gacha["lot_id"].Or(0), _category == CATEGORY_SELECT ? Chosen() : 0);
  }
  void Run() {
    if (!IsOffered(_call, _page["page_id"]))
      return _call.Fail(ResultCode::GACHA_CAMP_NOT_OPEN, "このガチャは終了しました。", "エラー", 32);
    if (_category == CATEGORY_CAMP && !_call.Find("UserGachaCamp", "page_id", _page["page_id"]))
      return _call.Fail(ResultCode::GACHA_CAMP_NOT_OPEN, "このレーベルは開催されていません。", "エラー", 32);
    if (_category >= CATEGORY_SELECT && !Chosen()) return _call.Refuse("アイドルが選ばれていません。");
    if (_category == CATEGORY_SELECT && !MayAcquireChosen())
      return _call.Refuse("獲得可能回数が上限に達しました。");
    if (!Pay()) return _call.Fail(ResultCode::ITEM_NOT_ENOUGH, "アイテムが不足しています。", "エラー", 32);
    Rows results;
    for (int i = 0; i < _amount; ++i) {
      Row prize = NextPrize();
      Note(prize);
      results.push_back(Grant(_call, std::move(prize)));
    }
    if (_category != CATEGORY_FRIEND && _category != CATEGORY_CHOICE) FillGauge();
    _call.Send({"UserGachaFree", "UserGachaBonus", "UserSelectGacha", "UserGachaChoice"});
    _call.reply["UserData"].EditMap()["UserGachaResult"] = std::move(results);
  }

 private:
  Row& Select() {
    Row& select = RowOf(_call, "UserSelectGacha", "lot_id", _gacha["lot_id"]);
    if (!std::ranges::count(Choosable(), select["unit_id"].Or(0))) select["unit_id"] = 0;
    return select;
  }
  Row& Choice() { return ChoiceOn(_call, _page["page_id"]); }
  int Chosen() {
    return (_category == CATEGORY_SELECT ? Select()["unit_id"] : Choice()["selected_unit_id"]).Or(0);
  }
  bool MayAcquireChosen() { return Select()["amount"].Or(0) < SelectLimit(_call); }
  bool Pay() {
    if (FreeDraws(_call, _gacha) > 0) {
      Add(RowOf(_call, "UserGachaFree", "gacha_id", _gacha["gacha_id"])["draw_count"], 1);
      return true;
    }
    const int ticket = _gacha["payment_item_id_sub"].Or(0);
    if (ticket && _call.Pay(ticket, _gacha["price_sub"].Or(0))) return true;
    if (!_call.Pay(_gacha["payment_item_id_main"].Or(0), _gacha["price_main"].Or(0))) return false;
    if (_category == CATEGORY_CHOICE) Add(Choice()["last_day_main_item_count"], _amount);
    return true;
  }
  Row NextPrize() {
    const bool isChosenOffered = _category == CATEGORY_SELECT && MayAcquireChosen();
    Row prize = Pick(_call, CategoriesOf(_call, _gacha["lot_id"].Or(0), isChosenOffered ? Chosen() : 0));
    if (isChosenOffered && prize["gift_id"].Or(0) == Chosen()) Add(Select()["amount"], 1);
    if (_category != CATEGORY_CHOICE) return prize;
    Add(Choice()["no_guaranteed_count"], 1);
    auto* guarantee = GuaranteeOf(_page["page_id"], Chosen());
    if (Choice()["no_guaranteed_count"].Or(0) >= guarantee->At("guaranteed_count").Or(0))
      prize = IdolPrize(Chosen());
    if (prize["gift_id"].Or(0) == Chosen()) Choice()["no_guaranteed_count"] = 0;
    return prize;
  }
  void Note(const Row& prize) {
    const Row entry{{"history_id", _call.NewSmallId()},
                    {"reward_type", prize.Get("gift_type")},
                    {"reward_id", prize.Get("gift_id")},
                    {"amount", prize.Get("amount")},
                    {"rank", prize.Get("detail_id_1").Or(0)},
                    {"gacha_name", _page["name"]},
                    {"create_time", _call.Time()}};
    auto& history = _call.Player("gacha_history").EditList();
    history.insert(history.begin(), entry);
    if (history.size() > KEPT_HISTORY) history.pop_back();
  }
  void FillGauge() {
    auto& stored = _call.Player("UserGachaBonus").AsList();
    int lap = stored.empty() ? 1 : stored[0]["lap"].Or(1),
        count = _amount + (stored.empty() ? 0 : stored[0]["amount"].Or(0));
    Rows rewards;
    for (auto* row = Content::Find("MstGachaBonus", "lap", lap); count >= row->At("max").Or(1);
         row = Content::Find("MstGachaBonus", "lap", lap)) {
      count -= row->At("max").Or(1);
      for (auto& reward : Content::Table("MstGachaBonusReward"))
        if (reward["reward_id"] == row->At("reward_id")) rewards.push_back(reward);
      lap = Content::Find("MstGachaBonus", "lap", lap + 1) ? lap + 1 : 1;
    }
    for (auto& reward : rewards) _call.Give(reward["item_id"].Or(0), reward["amount"].Or(0));
    _call.player["UserGachaBonus"] = Rows{Row{{"lap", lap}, {"amount", count}}};
    _call.reply["GachaBonusGaugeReward"] =
        Row{{"add_bonus_amount", _amount}, {"ary_reward", std::move(rewards)}};
  }

  Call& _call;
  const Value _gacha, _page;
  const GachaConst::Category _category;
  const int _amount;
};
}  // namespace

bool Sample::HasFreeDraw(Call& call) {
  BeginDay(call);
  return std::ranges::any_of(Content::Table("MstGacha"),
                             [&](auto& gacha) { return FreeDraws(call, gacha) > 0; });
}

static void ConvertExpiredTickets(Call& call) {
  const int count = int(Settings::Number("SAMPLE_EXPIRED_TICKETS"));
  if (count == 0 || std::exchange(call.player["tickets_converted"], true).Or(false)) return;
  Row ticket = Content::Record("ExpiredGachaTicket");
  ticket["amount"] = count;
  call.reply["ExpiredGachaTicket"] = Rows{ticket};
  call.Give(AppConstData::Item::ItemId::STANDARD_CHOICE_GACHATICKET, count);
}
OPERATION(Gacha, index) {
  BeginDay(call);
  ConvertExpiredTickets(call);
  SendPages(call);
  call.Send({"UserGachaFree", "UserGachaCamp", "UserGachaBonus", "UserSelectGacha"});
  call.reply["IsOpenExtendRewardMissionSelectGacha"] = call.Player("UserAreaStage")["area_id"].Or(1) > 1;
  call.reply["LockSelectGachaText"] = "選択ガチャは\nメインライブ1章のクリア\nで開放されます";
}
OPERATION(Gacha, drawGacha) {
  auto* gacha = Content::Find("MstGacha", "gacha_id", call.Number("gacha_id"));
  if (!gacha) return call.Fail(ResultCode::GACHA_NOT_OPEN, "このガチャは開催されていません。", "エラー", 32);
  if (call.Text("client_show_date") != Format("{0:yyyy/MM/dd}", call.now))
    return call.Fail(ResultCode::GACHA_OVER_RESET_TIME, "日付が変わりました。", "日付変更", 32);
  Draw(call, *gacha).Run();
  if (call.reply.Get("result_code").Or(0) == 0)
    Sample::CountForMissions(call, "gacha", gacha->Get("amount").Or(1));
  SendPages(call);
  call.reply["IsExistFreeGacha"] = int(HasFreeDraw(call));
}
OPERATION(Gacha, getHistory) { call.reply["UserGachaHistory"] = call.Player("gacha_history").AsList(); }
OPERATION(Gacha, getGachaProb) {
  auto* gacha = Content::Find("MstGacha", "gacha_id", call.Number("gacha_id"));
  if (!gacha) return call.Fail(ResultCode::GACHA_NOT_OPEN, "このガチャは開催されていません。", "エラー", 32);
  Rows prizes, totals;
  for (auto& category : Draw(call, *gacha).Categories()) {
    const double percent = 100.0 * category.rate / ALL;
    totals.emplace_back(category.prizes[0]).EditMap()["probability_text"] =
        GachaConst::GetProbabilityText(percent);
    for (auto& prize : category.prizes) {
      auto& row = prizes.emplace_back(prize).EditMap();
      row["lot_id"] = gacha->At("lot_id");
      row["probability_text"] = GachaConst::GetProbabilityText(percent / double(category.prizes.size()));
    }
  }
  call.reply["GachaProb"] =
      Row{{"UserGachaProb", std::move(prizes)}, {"GachaCategoryProb", std::move(totals)}};
}

OPERATION(Gacha, setGachaCampOpen) {
  BeginDay(call);
  if (call.Number("today_page_id") != GachaCamp::PageID(call.player["gacha_camp"].Or(0)))
    return call.Fail(ResultCode::OVER_RESET_TIME, "日付が変わりました。");
  if (call.Find("UserGachaCamp", "page_id", call.Number("open_page_id")))
    return call.Refuse("このガチャはすでに開催中です。");
  auto* price = Content::Find("MstGachaCampPrice", "page_id", call.Number("open_page_id"));
  if (!price || !call.Pay(price->At("payment_item_id").Or(0), price->At("price").Or(0)))
    return call.Fail(ResultCode::ITEM_NOT_ENOUGH, "アイテムが不足しています。");
  OpenCamp(call, int(call.Number("open_page_id")), false);
  call.Send("UserGachaCamp");
}
OPERATION(Gacha, getSelectGachaData) {
  for (int unitId : Choosable()) call.reply["SelectableUnitIdList"].EditList().push_back(unitId);
  call.reply["LimitCount"] = SelectLimit(call);
  call.reply["IsMaxExtendRewardMission"] =
      IsBonusComplete(call, int(MissionConst::ExtendRewardMission::BuffType::BUFF_TYPE_SELECT_GACHA));
}
OPERATION(Gacha, getGachaChoiceData) {
  for (auto& candidate : Content::Table("MstGachaChoiceGuaranteed"))
    if (candidate["page_id"].Or(0) == call.Number("pageId"))
      call.reply["MstSelectableGachaChoiceGuaranteedList"].EditList().push_back(candidate);
  if (auto* choice = Content::Find("MstGachaChoice", "page_id", call.Number("pageId")))
    call.reply["MstGachaChoiceData"] = *choice;
  ChoiceOn(call, call.Number("pageId"));
  for (auto& item : Content::Table("GachaItem"))
    if (item["gift_id"] == GEM)
      call.reply["ViewItemGemAmount"] = item["amount"];
    else
      call.reply["ViewItemIdList"].EditList().push_back(item["gift_id"]);
  call.Send("UserGachaChoice");
}
OPERATION(Gacha, setSelectGachaUnitId) {
  const int unitId = int(call.Number("unitId")), pageId = int(call.Number("pageId"));
  if (pageId ? !GuaranteeOf(pageId, unitId) : !std::ranges::count(Choosable(), unitId))
    return call.Refuse("このアイドルは選べません。");
  if (pageId)
    RowOf(call, "UserGachaChoice", "page_id", pageId)["selected_unit_id"] = unitId;
  else
    RowOf(call, "UserSelectGacha", "lot_id", call.Number("lotId"))["unit_id"] = unitId;
  call.Send({"UserGachaChoice", "UserSelectGacha"});
}
