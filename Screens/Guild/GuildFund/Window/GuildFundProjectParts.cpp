/*
 * Fills a project's row for both the project list and the history. Init sets the contents and the
 * rewards button; the history then calls SetDetailButtonAction to swap that button for its own.
 * Init doesn't touch the visibility of either button.
 */
#include "Screens/Guild/GuildFund/Window/GuildFundProjectParts.h"

#include "Screens/Guild/GuildAPI.h"
#include "Screens/Guild/GuildFund/Data/GuildFundData.h"
#include "Screens/Guild/GuildFund/GuildFundLoader.h"
#include "Screens/Guild/GuildFund/GuildFundProjectRank.h"
#include "Screens/Guild/GuildFund/Window/GuildFundRewardWindow.h"

using namespace Engine;

COMPONENT(GuildFundProjectParts)
FIELDS_IN(GuildFundProjectParts, Component, _imageFund, _projectRank, _objRock, _textTitle, _textTargetAmount,
          _textOpeningLevel, _buttonFundReward, _buttonDetail)

void GuildFundProjectParts::Init(const MstGuildFundProject& project, const GuildFundData& data) {
  GuildFundLoader::Attach(_imageFund, project.image_id);
  _projectRank->SetRankUI(project.rank);
  _textTitle->text = project.name;
  _textTargetAmount->text = Format("{0:#,0}", project.amount);
  const bool isLocked = data.IsLocked(project, GuildAPI::Inst().Level());
  // Stays 0 for an open project and for a rank that no level opens. In the second case the lock is
  // shown without a text, rather than with a level of 0.
  const int openingLevel = isLocked ? data.OpeningLevel(project) : 0;
  _objRock->SetActive(isLocked);
  _textOpeningLevel->text = openingLevel > 0 ? Format("グループLv{0}で解放", openingLevel) : "";
  // Keeps only the id, since the project is a reference that may be gone by the time of the click.
  _buttonFundReward->OnlyOnClick(this, [id = project.project_id] { ShowWindow<GuildFundRewardWindow>(id); });
}
void GuildFundProjectParts::SetDetailButtonAction(Action<> onClick) {
  _buttonFundReward->object()->SetActive(false);
  _buttonDetail->object()->SetActive(true);
  _buttonDetail->OnlyOnClick(this, std::move(onClick));
}
