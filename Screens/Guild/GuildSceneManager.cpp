/*
 * Loads the group's data from the server and shows them as the home screen of the group. Init
 * stores the reply in GuildAPI and hands its parts to the back screen, the news, the navigator and
 * the units. Later changes arrive through UpdateEvent, which only refreshes the group's header
 * here. Once the screen is loaded, Welcome runs what needs the player's attention, one thing after
 * another: a lost membership, the tutorial, then a level-up.
 */
#include "Screens/Guild/GuildSceneManager.h"

#include "Libraries/Orrel/Utils/Prefs.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Guild/GuildAPI.h"
#include "Screens/Guild/GuildBackScreenController.h"
#include "Screens/Guild/GuildNews/GuildNewsController.h"
#include "Screens/Guild/GuildSceneNavigator.h"
#include "Screens/Guild/Unit/GuildUnitManager.h"
#include "Screens/Guild/Window/GuildDetailWindow.h"
#include "Screens/Guild/Window/GuildRankUpWindow.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

FIELDS_IN(GuildSceneManager, BaseLoadWaitScreen, _buttonReturn, _buttonsDetail, _textId, _textName,
          _textLevel, _textActivity, _imageEmblem, _levelGauge, _backScreen, _unitManager, _news, _navigator)
REGISTER ScreenTemplate<GuildSceneManager>(ScreenName::Guild);

// The level at which this device last saw the group.
struct LevelUpStaging {
  int level = 0;
  int64_t guild_id = 0;
  FIELDS(level, guild_id)
};
static constexpr auto LEVEL_UP_STAGING_KEY = "a6a3cc707e4f45528ab3664d03266def##{0}";

Task<> GuildSceneManager::Init(SceneParametersPtr) {
  // Set before the first wait, so that other code can reach the screen through Inst() while the
  // rest is still loading.
  _inst = this;
  SoundManager::Inst()->PlayHomeBGM();
  SoundManager::Inst()->PlayCommonSE("se_sys_transition");
  const APIResult reply = co_await Server::Change("Guild", "getGuildData").With(token());
  // ShowReply and the parts it sets up read the group from GuildAPI, so the reply has to be stored
  // there first.
  GuildAPI::Inst().SetAPIResult(reply);
  SetUpFrame();
  ShowReply(reply);
  // ShowReply has already filled the header once; from here on each announcement fills it again.
  GuildAPI::UpdateEvent.Add(this, &GuildSceneManager::SetGuildInfoUI);
  co_await _unitManager->Init(reply["MasterData"]["MstGuildUnit"].Rows<MstGuildUnit>());
}
void GuildSceneManager::OnDestroy() {
  BaseLoadWaitScreen::OnDestroy();
  // The order of the tests matters: Inst() is asked for the canvas only when an instance exists,
  // and the footer is touched only when there is a canvas.
  if (Common::HasInstance() && Common::Inst()->GlobalCanvasView)
    Common::Inst()->GlobalFooter()->UpdateTerritoryBadge();
}
void GuildSceneManager::SetUpFrame() {
  Common::Inst()->GlobalMenu()->SlideOutWithFooter();
  Common::Inst()->GlobalMenu()->SetHelpButton([] { ShowWindow<InfoWindow>("Guild", {}, {}, false, true); });
  SetPanelTitleView("グループ", HeaderColorMode::TERRITORY);
  _buttonReturn->OnlyOnClick(this, [this] { return GoBack(); });
  for (auto& button : _buttonsDetail)
    button->OnlyOnClick(this, [] {
      // The group is read at the click and not when the button is set up, so the window gets the
      // current id, and without a group nothing opens.
      if (auto& guild = GuildAPI::Inst().Guild) ShowWindow<GuildDetailWindow>(guild->guild_id);
    });
}
void GuildSceneManager::ShowReply(const APIResult& reply) {
  const APIResult master = reply["MasterData"], data = reply["GuildData"], raid = reply["GuildRaid"],
                  fund = reply["GuildFund"];
  // The levels must be there before SetGuildInfoUI runs: without them LevelProgress finds no level
  // and the gauge would stand at full.
  _levels = master["MstGuildLevel"].Rows<MstGuildLevel>();
  _emblems = {master["MstGuildEmblem"].Rows<MstGuildEmblem>(), data["Emblem"].Rows<GuildEmblem>()};
  // Only kept here; Welcome plays it when the screen can be seen.
  _tutorialADV = reply["TutorialADV"].Or("");
  const auto match = raid["GuildRaidMatching"].Rows<GuildRaidMatching>();
  SetGuildInfoUI();
  _backScreen->Init(match, fund["total_amount"].Or(int64_t(0)), fund["target_amount"].Or(int64_t(0)),
                    raid["StartTimeOnNotExist"].Or(""));
  _news->Init(data["Log"].Rows<GuildLog>(), {this, &GuildSceneManager::SaveMessage});
  // The raid counts as matched only from two rows on; none or a single one leaves it barred.
  _navigator->Init(match.size() > 1);
}
void GuildSceneManager::SetGuildInfoUI() {
  auto& guild = GuildAPI::Inst().Guild;
  // Without a group the header keeps what it showed last.
  if (!guild) return;
  _textId->text = std::to_string(guild->guild_id);
  _textName->text = guild->name;
  _textLevel->text = std::to_string(guild->level);
  _textActivity->text = VantorTextFormat::ToRoundedItemAmountText(guild->activity_value);
  _levelGauge->fillAmount = GuildRules::LevelProgress(*guild, _levels);
  GuildRules::LoadEmblem(_imageEmblem, guild->emblem_id);
}
void GuildSceneManager::SaveMessage(std::string message) {
  // This is a copy on purpose. UpdateGuildData compares its argument with the shared group to find
  // out what is new, so a message written straight into the shared group would look unchanged and
  // skip the word check and the registration.
  auto wanted = GuildAPI::Inst().Guild;
  if (!wanted || wanted->message == message) return;
  wanted->message = std::move(message);
  UpdateGuildData(*wanted).Forget();
}

Task<> GuildSceneManager::Welcome() {
  // Waits until the fade no longer blocks touches, so that the windows below can be answered.
  co_await Until([] { return !Common::Inst()->Fade->IsTouchGuard(); }, token());
  if (!GuildAPI::Inst().Guild) {  // the player has been expelled meanwhile
    co_await Tell("グループ", "グループに所属していません").With(token());
    co_return co_await GoBack();
  }
  // The exchange empties the member as it passes the text on, so a tutorial is played once for
  // each load.
  if (!_tutorialADV.empty())
    co_await Common::Inst()
        ->AdvManager->PlayTutorialAdvOverlay(std::exchange(_tutorialADV, ""), true)
        .With(token());
  ShowLevelUpStaging();
}
void GuildSceneManager::ShowLevelUpStaging() {
  auto& guild = GuildAPI::Inst().Guild;
  if (!guild) return;
  const std::string key = Format(LEVEL_UP_STAGING_KEY, Common::BasePrefsKey());
  const auto seen = Prefs::Load<LevelUpStaging>(key);
  if (seen.guild_id == guild->guild_id && seen.level == guild->level) return;
  // Saved before it is decided whether to show anything, so a group seen for the first time or a
  // level that has gone down only moves the mark. Going from 3 to 5 in the same group opens the
  // window once; on the next visit 5 equals 5 and the function ends above.
  Prefs::Save(key, LevelUpStaging{guild->level, guild->guild_id});
  if (seen.guild_id != guild->guild_id || seen.level > guild->level) return;
  auto* level = GuildRules::FindLevel(_levels, guild->level);
  // If the table has no row for the new level, the window still gets a row that carries just the
  // level's number.
  ShowWindow<GuildRankUpWindow>(seen.level, level ? *level : MstGuildLevel{.level = guild->level},
                                _emblems.CountUsable());
}
Task<> GuildSceneManager::GoBack() { return ScreenFlows::GoBack(ScreenName::Territory); }
