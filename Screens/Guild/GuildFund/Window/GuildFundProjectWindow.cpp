/*
 * Shows the projects of one rank at a time. Create gives the window a copy of the data, and each
 * change of tab filters it afresh, with tab 0 standing for rank 1.
 */
#include "Screens/Guild/GuildFund/Window/GuildFundProjectWindow.h"

#include "Screens/Guild/GuildAPI.h"
#include "Screens/Guild/GuildFund/Window/GuildFundProjectParts.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(GuildFundProjectWindow)
FIELDS_IN(GuildFundProjectWindow, VantorWindow, _toggleTab, _projectList, _textLevel)

void GuildFundProjectWindow::Create(const GuildFundData& data) {
  ShowWindow<GuildFundProjectWindow>(WindowName::GUILD_FUND_PROJECT,
                                     [data](auto window) { window->_data = data; });
}
Task<> GuildFundProjectWindow::Init(Token) {
  _textLevel->text = Format("Lv<size=40>{0}</size>", GuildAPI::Inst().Level());
  _toggleTab->OnChangeTab = [this](int index) { ShowRank(index + 1); };
  // Comes after the handler is set, because this first change of tab is what fills the list.
  _toggleTab->ChangeTabIndex(0);
  co_return;
}
void GuildFundProjectWindow::ShowRank(int rank) {
  // Filters a copy: erasing from the data itself would leave nothing for the other tabs.
  auto projects = _data.projects;
  std::erase_if(projects, [rank](auto& project) { return project.rank != rank; });
  _projectList->Show<GuildFundProjectParts>(std::move(projects),
                                            [this](auto& row, auto& project) { row.Init(project, _data); });
}
