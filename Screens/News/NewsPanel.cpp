#include "Screens/News/NewsPanel.h"

#include "Screens/News/NewsDetailWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(NewsPanel)
FIELDS_IN(NewsPanel, Component, badgeObj, imgBanner, txtDateTime, txtCategory, txtSummary, button,
          imgDecorations, colorCategoryList)

void NewsPanel::Init(const MstNews& news, bool isUnread, Action<> onClick) {
  txtSummary->text = news.summary;
  txtCategory->text = news.CategoryName();
  txtDateTime->text = Format("{0:yyyy/MM/dd HH:mm}", news.open);
  badgeObj->SetActive(isUnread);
  if (size_t(news.category) < colorCategoryList.size())
    for (auto& decoration : imgDecorations) decoration->color = colorCategoryList[news.category];
  button->OnlyOnClick(this, [this, news, onClick] {
    ShowWindow<NewsDetailWindow>(news);
    onClick();
    badgeObj->SetActive(false);
  });
  if (news.IsExistImage()) WaitLoadSprite(news).Forget();
}
Task<> NewsPanel::WaitLoadSprite(MstNews news) {
  auto pictures = Common::Inst()->ExternalTextureLoader;
  co_await pictures->LoadTexture(NewsConst::EXTERNAL_DIR_PATH, news, token());
  imgBanner->sprite = pictures->GetSprite(news);
  imgBanner->object()->SetActive(bool(imgBanner->sprite));
}
