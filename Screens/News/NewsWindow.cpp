#include "Screens/News/NewsWindow.h"

#include "Screens/News/NewsPanel.h"
#include "Screens/News/NewsTopicPages.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/SocialConnectUtil.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

using NewsConst::NewsType;

COMPONENT(NewsWindow)
FIELDS_IN(NewsWindow, VantorWindow, newsPanelTemplate, objTopic, objNewsList, btnOfficialInfo, btnClose,
          objNoNewsText, pageTab, pageBadges)

static NewsType TypeOfTab(int index) { return NewsType(index + 1); }

void NewsWindow::Init(Action<> onClose) { _onClose = onClose; }
Task<> NewsWindow::Prepare(Token token) {
  btnOfficialInfo->OnlyOnClick(this, [] { SocialConnectUtil::OpenOfficialSNS(); });
  btnClose->OnlyOnClick(this, [this] { Close(); });
  co_await LoadData(token);
  pageTab->OnChangeTab = [this](int index) { ChangeNewsType(TypeOfTab(index)); };
  ChangeNewsType(NewsType::NEWS);
  SetTabBadges();
}
// While the news are read: the topics would be a white page for a while.
void NewsWindow::OnOpenCompleted() { objTopic->Load(mstTopicList); }
Task<> NewsWindow::LoadData(Token token) {
  auto hub = Common::Inst();
  const bool hasPlayer = hub->AccountManager->CurrentUserID() != 0;
  auto reply = co_await Server::Ask("Home", hasPlayer ? "getNewsListWithUserID" : "getNewsList", {}, token);
  _news = {reply["MstNews"].Rows<MstNews>(), reply["UserReadNews"].Rows<int>()};
  mstTopicList = reply["MstTopic"].Rows<MstTopic>();
  std::ranges::stable_sort(mstTopicList, std::greater(), &MstTopic::priority);
}

void NewsWindow::ChangeNewsType(NewsType type) {
  const bool isTopic = type == NewsType::TOPIC;
  const auto articles = _news.OfType(type);
  objTopic->object()->SetActive(isTopic);
  objNewsList->object()->SetActive(!isTopic);
  objNoNewsText->SetActive(isTopic ? mstTopicList.empty() : articles.empty());
  if (isTopic) return objTopic->Show(mstTopicList);

  auto rootContents = objNewsList->content->object();
  rootContents->DestroyChildren();
  for (auto& news : articles) {
    auto panel = newsPanelTemplate->object()->Clone(rootContents);
    panel->SetActive(true);
    panel->Get<NewsPanel>()->Init(news, _news.IsUnread(news.news_id),
                                  {this, [this, id = news.news_id] { ReadNews(id); }});
  }
  objNewsList->SetVerticalNormalizedPosition(1);
}
void NewsWindow::SetTabBadges() {
  for (int tab = 0; tab < int(pageBadges.size()); ++tab)
    pageBadges[tab]->SetActive(_news.HasUnread(TypeOfTab(tab)));
}
void NewsWindow::ReadNews(int newsId) {
  _news.Read(newsId);
  SetTabBadges();
}
Task<> NewsWindow::OnWindowClosed(Token) {
  co_await SendReadNews();
  _onClose();
}
static Task<> Report(std::vector<int> newsIds) {
  const APIResult reply = co_await Server::Change("Home", "setReadNewsData",
                                                  {{"readNewsIdList", Join(",", newsIds)}}, {.quiet = true});
  UserData::Inst().IsNewsBadgeActive = reply["IsNewsBadgeActive"].Or(0) != 0;
}
Task<> NewsWindow::SendReadNews() {
  if (auto& read = _news.NewlyRead(); !read.empty()) co_await UnlessDropped(Report(read), {});
}
