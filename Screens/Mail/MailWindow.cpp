#include "Screens/Mail/MailWindow.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Mail/MailAPI.h"
#include "Screens/Mail/MailDetailWindow.h"
#include "Screens/Mail/MailItem.h"
#include "Screens/Mail/MailRewards.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/CommonUIButton.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(MailWindow)
FIELDS_IN(MailWindow, VantorWindow, _buttonClose, _buttonReceiveAll, _rootNoMail, _scrollRect, _verticalList,
          _verticalLayoutGroup, _tab, _mailItem)

void MailWindow::Init() {
  _buttonClose->clicked.Add(this, [this] { Close(); });
  _buttonReceiveAll->onClick().Add(this, [this] { return ReceiveAll(); });
  _buttonReceiveAll->SetInteractable(false);
  LoadData().Forget();
}
Task<> MailWindow::LoadData() {
  const Sides padding = _verticalLayoutGroup->padding;
  const Vector2 rowSize{0, _mailItem->Get<Element>()->size.y}, spacing{0, _verticalLayoutGroup->spacing.y};
  _verticalList->Init(_mailItem->object(), rowSize, spacing, 1, SHOW_ROWS);
  _verticalList->SetPadding(padding);
  _verticalList->NotExist = _rootNoMail;
  bool isLoaded = false;
  const Finally closeEmpty([&isLoaded, window = Ptr(this)] {
    if (!isLoaded && window) window->Close();
  });
  const APIResult reply = co_await MailAPI::Index().With(token());
  isLoaded = true;
  _currentTabIndex = _tab->CurrentTabIndex();
  LoadMail(reply, true);
  _tab->OnChangeTab = [this](int index) {
    _currentTabIndex = index;
    LoadMail(_result, false);
  };
}

void MailWindow::LoadMail(const APIResult& result, bool isAPIResultUpdate) {
  if (isAPIResultUpdate) _result = result;
  std::vector<APIResult> shown;
  bool unreceived = false, receivable = false;
  for (auto& mail : _result["mail"].Rows()) {
    if (!IsReceiveAlert && mail["receive_alert"].Or(0) != 0) {
      IsReceiveAlert = true;
      Tell("報酬未受取", "報酬を受け取っていないメールがあります。\n期限切れになる前にお受け取りください。");
    }
    bool fresh = mail["status"].Or(0) == 0;
    if (fresh == (_currentTabIndex == TabIndexNew)) shown.push_back(mail);
    unreceived |= fresh;
    receivable |= fresh && mail["is_remind"].Or(0) != 1;
  }
  _verticalList->Show<MailItem>(std::move(shown), [this](MailItem& item, const APIResult& mail) {
    item.Init(mail);
    item.OnSelectButton = [this, id = mail["user_mail_id"].Or(int64_t(0))] { LoadMailDetail(id).Forget(); };
  });
  if (auto menu = Common::Inst()->GlobalMenu()) menu->SetMailAttentionActive(unreceived);
  _buttonReceiveAll->SetInteractable(receivable);
  _buttonReceiveAll->object()->SetActive(_currentTabIndex == TabIndexNew);
}
Task<> MailWindow::LoadMailDetail(int64_t userMailID) {
  APIResult reply = co_await MailAPI::GetDetail(userMailID, token(), [](const NetManager::ResultInfo& info) {
    if (info.Code != ResultCode::NO_ITEM) return false;
    Tell("確認", "メールがありません。");
    return true;
  });
  ShowWindow<MailDetailWindow>(this, reply);
}

Task<> MailWindow::ReceiveAll() {
  APIResult reply = co_await MailRewards::ReceiveAll(token());
  LoadMail(reply, true);
  if (auto menu = Common::Inst()->GlobalMenu()) menu->UpdateView();
}
