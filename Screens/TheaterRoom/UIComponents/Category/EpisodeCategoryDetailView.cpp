#include "Screens/TheaterRoom/UIComponents/Category/EpisodeCategoryDetailView.h"

#include "Screens/TheaterRoom/Model/EpisodeCategories.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

using namespace Engine;

COMPONENT(EpisodeCategoryDetailView)
FIELDS_IN(EpisodeCategoryDetailView, Component, _txt_title, _txt_subTitle, _txt_description, _img_thumbnail,
          _obj_complete)

void EpisodeCategoryDetailView::Show(const EpisodeCategory& category) {
  _txt_title->text = category.MainText;
  _txt_subTitle->text = category.SubTitle;
  _txt_description->text = category.Description;
  _obj_complete->SetActive(category.UnlockedEpisodeCount >= category.AllEpisodeCount);
  ImageAttach::Load(_img_thumbnail, ImageAttach::Hide::COLOR, category.ThumbnailSrc);
}
