#include "Screens/TheaterRoom/UIComponents/Category/EpisodeCategorySelectButton.h"

#include "Screens/TheaterRoom/Model/EpisodeCategories.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

using namespace Engine;

COMPONENT(EpisodeCategorySelectButton)
FIELDS_IN(EpisodeCategorySelectButton, Component, _button, _rootBadge, _obj_complete, _img_thumbnail,
          _txt_mainCategory, _txt_description, _txt_episodeOpenCount, _txt_episodeLimitCount)

void EpisodeCategorySelectButton::Show(const IVisibleInEpisodeCategoryButton& content) {
  _txt_mainCategory->text = content.MainText;
  _txt_description->text = content.TopDetail;
  ShowUnlockedEpisodeView(content.UnlockedEpisodeCount, content.AllEpisodeCount, content.WasRead);
  ImageAttach::Show(_img_thumbnail, ImageAttach::Hide::COLOR, [&](Token latest) {
    return content.LoadThumbnail(latest);
  }).Forget();
}
void EpisodeCategorySelectButton::ShowUnlockedEpisodeView(int unlockedCount, int allCount, bool wasRead) {
  _txt_episodeOpenCount->text = std::to_string(unlockedCount);
  _txt_episodeLimitCount->text = Format("/{0}", allCount);
  _obj_complete->SetActive(unlockedCount >= allCount);
  _rootBadge->SetActive(!wasRead);
}
