#include "Sample/Server/Tutorial.h"

#include "Engine/Data/Json.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Sample/Server/Idols.h"
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Seasoned.h"
#include "Sample/Server/WrittenText.h"
#include "Scripts/Common/AppDataAccessor.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/ResultCode.h"

using namespace Engine;
using AppConstData::Tutorial::Progress;
using Row = Value::Map;

namespace Sample {
void PassTutorial(Content::Map& player) {
  player["UserStatus"].EditMap()["tutorial_progress"] = int(Progress::Finish);
  player["watched_party_tutorials"].EditMap()["1-1"] = true;
  auto& read = player["read_topics"].EditList();
  read.clear();
  if (Settings::Flag("SAMPLE_TOPICS")) return;
  for (auto& topic : Content::Table("MstTopic")) read.push_back(topic["topic_id"]);
}
static void MoveToGivenStage(Content::Map& player) {
  const auto numbers = Split(Settings::Text("SAMPLE_STAGE"), "-");
  if (numbers.size() != 2) return;
  auto& stage = player["UserAreaStage"].EditMap();
  stage["area_id"] = std::atoi(numbers[0].c_str());
  stage["stage_id"] = std::atoi(numbers[1].c_str());
}
Content::Map NewPlayer() {
  Content::Map player = Content::Folder("Start");
  player["handicap"] = Settings::Number("SAMPLE_HANDICAP");
  auto& status = player["UserStatus"].EditMap();
  const bool isSeasoned = Settings::Flag("SAMPLE_SEASONED");
  if (isSeasoned || !Settings::Flag("SAMPLE_TUTORIAL")) {
    PassTutorial(player);
    if (isSeasoned) Season(player);
    MoveToGivenStage(player);
    player["common_level_open"] = Settings::Flag("SAMPLE_COMMON_LEVEL_OPEN");
    return player;
  }
  status["tutorial_progress"] = int(Progress::GameStart);
  status["name"] = "";
  for (auto* table : {"UserUnit", "UserUnitStatus", "UserCharacter", "UserPartyMain"})
    player[table] = Value::List{};
  player["UserProfile"] = Row{};
  return player;
}
void PassTitleQuestions(int64_t accountId) {
  Prefs::Save("CHECK_TERMS_OF_USE" + std::to_string(accountId), true);
  AppDataAccessor device;
  if (!device.LoadAppData()) device.NewAppData();
  device.AppData->UseCustomFrameRate = true;
  device.SaveAppData();
}
std::string Story(const std::string& name) {
  const std::string file = ProgramFolder() + "Sample/Content/Story/" + name + ".txt";
  return FileExists(file) ? ReadFile(file) : "";
}
std::string StoryWith(int unit, const std::string& name, int trustLevel) {
  const Value character = Content::Find("MstUnit", "unit_id", unit)->Get("character_id");
  auto ofHer = [&](const char* table, const char* field) {
    auto* row = Content::Find(table, "character_id", character);
    return row ? row->Get(field).ToText() : "";
  };
  return Format(Story(name), ofHer("MstCharacter", "short_name"), trustLevel, character.ToText(), unit,
                ofHer("IdolStory", "deepened"), ofHer("WalkHome", "alone"), ofHer("WalkHome", "together"),
                ofHer("MstCharacter", "word"));
}
static int ProgressOf(Call& call) { return call.Player("UserStatus")["tutorial_progress"].Or(0); }
// The game was ended after the player did what the step asks for, which cannot be done twice.
static bool IsStepDone(Call& call) {
  auto isWorn = [](const Value& accessory) { return accessory["equip_user_unit_id"].Or(int64_t(0)) != 0; };
  switch (Progress(ProgressOf(call))) {
    case Progress::Equip:
      return std::ranges::any_of(call.Player("UserUnitEquipment").AsList(), isWorn);
    case Progress::HomeLesson:
      return call.Player("UserStatus")["level"].Or(1) > 1;
    default:
      return false;
  }
}
void SendTutorialStep(Call& call) {
  auto* row = Content::Find("TutorialStep", "tutorial_progress", ProgressOf(call));
  Row step = row ? *row : Row{};
  step["script"] = IsStepDone(call) ? "" : Story("tutorial_" + std::to_string(ProgressOf(call)));
  call.reply["MasterData"].EditMap()["MstFirstTutorial"] = std::move(step);
}
}  // namespace Sample

using namespace Sample;

static void MoveOn(Call& call) {
  const int next = int(call.Number("next"));
  if (next <= ProgressOf(call) || !Content::Find("TutorialStep", "tutorial_progress", next))
    return call.Refuse("チュートリアルを進められません");
  // The gifts of the demo battle are also for those who skip it.
  if (ProgressOf(call) <= int(Progress::DemoBattle) && next > int(Progress::DemoBattle))
    for (auto& gift : Content::Table("TutorialGift")) Receive(call, gift);
  auto& status = call.Player("UserStatus").EditMap();
  status["tutorial_progress"] = next;
  // The campaign before the release may have begun long ago: the player's first day is that of the game.
  if (next == int(Progress::Finish)) status["create_time"] = call.Time();
  call.player["has_played_tutorial"] = next == int(Progress::Finish);
  call.Send("UserStatus");
  SendTutorialStep(call);
}
static int CharacterOf(int unitId) {
  auto* unit = Content::Find("MstUnit", "unit_id", unitId);
  return unit ? unit->Get("character_id").Or(0) : 0;
}
static std::string GreetingVoice(int unitId) { return Format("voice_c{0:D3}_07_001", CharacterOf(unitId)); }

OPERATION(Tutorial, getFirstDownloadFile) {
  Value::List files;
  for (auto& unit : Content::Table("TutorialUnit"))
    files.push_back(Format("Icon/unit/unit_icon_{0:D6}.png", unit["unit_id"]));
  call.reply["download_addressable_asset"] = std::move(files);
}
OPERATION(Tutorial, getVuvirUserName) { call.reply["VuvirUserName"] = ""; }
OPERATION(Tutorial, updateProgress) { MoveOn(call); }

// ---------------------------------------------------------------- the demo battle
static constexpr int DEMO_AREA = 1, DEMO_STAGE = 0;

OPERATION(Tutorial, getDemoBattleData) {
  auto stage = BattleStage(DEMO_AREA, DEMO_STAGE);
  Value::List enemies;
  for (auto& id : stage["enemies"].AsList())
    enemies.push_back(StageEnemy(stage, id, int(enemies.size()) + 1));
  call.reply["FirstTutorial"] =
      Row{{"PlayerParty", Content::Table("TutorialUnit")}, {"MstEnemyGroup", std::move(enemies)}};
}
OPERATION(Tutorial, startBattle) {
  // The party is made of the units that the demo lends, named by their places in the list.
  auto& units = Content::Table("TutorialUnit");
  std::vector<std::pair<int, int>> party(5);
  auto deck = Json::Read(call.Text("player_deck_json").empty() ? "{}" : call.Text("player_deck_json"));
  for (auto& layer : deck["DeckLayerList"].AsList())
    for (auto& slot : layer["DeckSlotList"].AsList()) {
      const int place = slot["SlotId"].Or(0) - 1, unit = slot["UnitRefId"].Or(0) - 1;
      if (place >= 0 && place < 5 && unit >= 0 && unit < int(units.size()))
        party[size_t(place)] = {units[size_t(unit)]["unit_id"].Or(0), units[size_t(unit)]["level"].Or(1)};
    }
  auto battle =
      BattleStart(DEMO_AREA, DEMO_STAGE, party, call.Random(1 << 30), call.player.Get("handicap").Or(0));
  MakeFirstTutorial(battle);
  KeepBattle(call, std::move(battle));
}
OPERATION(Tutorial, finishBattle) {
  FinishBattle(call);
  if (!HasWon(call) || call.Number("next") <= ProgressOf(call)) return;
  call.reply["Gift"] = Row{{"addGift", Content::Table("TutorialGift")}};
  MoveOn(call);
}

// ---------------------------------------------------------------- the first idol
OPERATION(Tutorial, getSelectableUnits) {
  Value::List units;
  for (auto& row : Content::Table("FirstUnit")) {
    units.push_back(row);
    auto& unit = units.back().EditMap();
    unit["serif"] = Replace(row["serif"].ToText(), "\\n", "\n");
    unit["voice_path"] = GreetingVoice(row["unit_id"].Or(0));
  }
  call.reply["FirstTutorial"] =
      Row{{"SelectableUnits", std::move(units)}, {"Script", Story("tutorial_select")}};
}
OPERATION(Tutorial, selectUnit) {
  const int unitId = int(call.Number("unit_id"));
  auto* choice = Content::Find("FirstUnit", "unit_id", unitId);
  if (!choice) return call.Refuse("このアイドルは選べません");
  Receive(call, Row{{"gift_type", 1}, {"gift_id", unitId}, {"detail_id_1", choice->Get("rank")}});
  // The tutorial knows her as the first one.
  (*call.Find("UserUnit", "unit_id", unitId))["user_unit_id"] = 1;
  call.Player("UserStatus").EditMap()["favorite_unit_id"] = unitId;
  call.Player("UserProfile").EditMap()["user_unit_id_1"] = 1;
  call.Send({"UserUnit", "UserProfile"});
  MoveOn(call);
}
OPERATION(Tutorial, getTrustScenario) {
  const int idol = call.Player("UserStatus")["favorite_unit_id"].Or(0);
  call.reply["FirstTutorial"] = Row{{"Script", StoryWith(idol, Format("trust_{0}", ProgressOf(call)))}};
}
OPERATION(Tutorial, reinforceUnit) {
  LevelUpIdol(call, 2);
  auto* unit = call.Find("UserUnit", "user_unit_id", call.Number("user_unit_id"));
  if (!unit) return;
  // The next step has her put them on.
  const Value kind = Content::Find("MstUnit", "unit_id", (*unit)["unit_id"])->Get("equip_type");
  for (auto& accessory : Content::Table("MstEquipment"))
    if (accessory["equip_type"] == kind && accessory["rank"].Or(0) == 1)
      Receive(call, Row{{"gift_type", int(GiftData::GiftType::EQUIP)},
                        {"gift_id", accessory["equipment_id"]},
                        {"amount", 1}});
  MoveOn(call);
}

// ---------------------------------------------------------------- the first draw
// It completes the party that every new player gets.
OPERATION(Tutorial, drawGacha) {
  auto& start = Content::Folder("Start");
  Value::List results;
  auto draw = [&](int unitId) {
    if (call.Find("UserUnitStatus", "unit_id", unitId)) return;
    const int rank = FirstRankOf(unitId);
    auto* character = Content::Find("MstCharacter", "character_id", CharacterOf(unitId));
    Row result{{"gift_type", 1},
               {"gift_id", unitId},
               {"detail_id_1", rank},
               {"detail_id_2", 1},
               {"amount", 1},
               {"is_new", 1},
               {"serif", character ? character->Get("word") : ""},
               {"voice_path", GreetingVoice(unitId)}};
    Receive(call, result);
    results.push_back(std::move(result));
  };
  Row party = start.At("UserPartyMain").AsList().at(0).AsMap();
  auto& profile = call.Player("UserProfile").EditMap();
  for (int i = 1; i <= 5; ++i) {
    auto& member = party["unit_" + std::to_string(i) + "_ref_id"];
    for (auto& unit : start.At("UserUnit").AsList())
      if (unit["user_unit_id"] == member) {
        const int unitId = unit["unit_id"].Or(0);
        draw(unitId);
        member = profile["user_unit_id_" + std::to_string(i)] =
            (*call.Find("UserUnit", "unit_id", unitId))["user_unit_id"];
        break;
      }
  }
  draw(600601);
  call.Player("UserPartyMain") = Value::List{std::move(party)};
  call.Send({"UserPartyMain", "UserProfile"});
  call.reply["UserData"].EditMap()["UserGachaResult"] = std::move(results);
  MoveOn(call);
}
OPERATION(Tutorial, getMovieUrl) {
  call.reply["MovieUrl"] = Settings::Folder("CONTENT_ROOT") + "1/movie/opening.mp4";
}

// ---------------------------------------------------------------- names, terms and transfer
OPERATION(NGWordCheck, check) {
  Value::List status;
  for (auto& text : Split(call.Text("texts"), ",")) status.push_back(!Sample::HasNGWord(text));
  call.reply["NGWordCheckAPI"] = Row{{"status", std::move(status)}};
}
OPERATION(Home, checkUserNameNGWord) { call.reply["isNGWord"] = Sample::HasNGWord(call.Text("user_name")); }
OPERATION(Home, setUserName) {
  const std::string id = call.Text("text_id");
  const auto name = Sample::RegisteredText(id);
  if (!name) return call.Refuse("名前を登録できませんでした");
  auto& status = call.Player("UserStatus").EditMap();
  status["name"] = *name;
  status["name_text_id"] = call.Number("text_id");
  status["name_app_id"] = Settings::Number("PLATFORM_APP_ID");
  call.reply["Name"] = status["name"];
  call.Send("UserStatus");
}
OPERATION(TermsOfUse, index) {
  call.reply["TermsOfUse"] = Story("terms_of_use");
  call.reply["PrivacyPolicy"] = Story("privacy_policy");
}

static const Row* TransferAccount(Call& call) {
  auto& account = Content::Record("TransferAccount");
  if (call.Number("auth_id") == call.account["account_id"].Or(int64_t(0)))
    return call.Fail(ResultCode::ACCOUNT_LINK_SAME_ACCOUNT), nullptr;
  if (call.Number("auth_id") != account.Get("auth_id").Or(int64_t(0)) ||
      call.Text("pass") != account.Get("pass").ToText())
    return call.Fail(ResultCode::ACCOUNT_LINK_PASS_INPUT_FAILED), nullptr;
  return &account;
}
OPERATION(AccountLink, authPass) {
  if (auto* account = TransferAccount(call))
    call.reply["account_user_list"] =
        Value::List{Row{{"server_id", 1},
                        {"user_id", account->Get("user_id")},
                        {"name", account->Get("name")},
                        {"level", account->Get("level")},
                        {"icon", Row{{"favorite_unit_id", 400401}, {"favorite_frame_id", 1}}}}};
}
OPERATION(AccountLink, linkAccount) {
  auto* account = TransferAccount(call);
  if (!account) return;
  auto& status = call.Player("UserStatus").EditMap();
  for (auto* field : {"user_id", "name", "level"}) status[field] = account->Get(field);
  call.reply["IsSuccess"] = 1;
}
