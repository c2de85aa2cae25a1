#include "Screens/News/NewsTopicPages.h"

#include "Screens/Home/Topic/TopicView.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/UI/PagerSpaceListView.h"
#include "Scripts/Common/UI/ScrollBannerUI.h"

using namespace Engine;

COMPONENT(NewsTopicPages)
FIELDS_IN(NewsTopicPages, Component, scrollBannerUI, topicTemplate, pager, btnLeftArrow, btnRightArrow)

static constexpr int PAGE_VIEW_COUNT = 3;

void NewsTopicPages::Load(const std::vector<MstTopic>& topics) {
  for (auto& topic : topics) TryLoadSprite(topic.image_path, token()).Forget();
}
void NewsTopicPages::Show(std::vector<MstTopic> topics) {
  if (!topics.empty() && !std::exchange(_isBuilt, true)) Build(std::move(topics)).Forget();
}
Task<> NewsTopicPages::Build(std::vector<MstTopic> topics) {
  std::vector<Picture> pictures;
  for (auto& topic : topics) pictures.push_back(co_await TryLoadSprite(topic.image_path, token()));
  const int count = int(topics.size());
  pager->Init(count);
  scrollBannerUI->Init(topicTemplate->object(), topicTemplate->Get<Element>()->RectSize(), PAGE_VIEW_COUNT);
  scrollBannerUI->OnShowItemPager.Add(this, [this](int index) { pager->SetPagerItem(index); });
  scrollBannerUI->Show<TopicView>(std::move(topics), [pictures](auto& page, auto& topic, int index) {
    page.Init(pictures[size_t(index)], topic.term);
  });
  if (count == 1) co_return scrollBannerUI->SetNotScroll();
  for (auto& arrow : {btnLeftArrow, btnRightArrow}) arrow->object()->SetActive(true);
  btnLeftArrow->OnlyOnClick(this, [this] { scrollBannerUI->FocusToPrev(); });
  btnRightArrow->OnlyOnClick(this, [this] { scrollBannerUI->FocusToNext(); });
}
