#include "Scripts/Common/Loading/SongListView.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/Utils/ConstMap.h"
#include "Libraries/Orrel/Utils/StringUtil.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"

using namespace Engine;

FIELDS_IN(SongListView, Component, _canvasGroup, _bgImage, _songGradImage, _songTitleText, _campText,
          _songDetailText)

Color SongListView::GradColorOf(int campId, bool isKnown) {
  static constexpr auto CAMP_GRAD_COLOR_LIST = MakeMap<int, Color>({{1, Color{255, 95, 160}},
                                                                    {2, Color{225, 20, 70}},
                                                                    {3, Color{245, 115, 0}},
                                                                    {4, Color{20, 215, 205}},
                                                                    {5, Color{160, 145, 80}},
                                                                    {6, Color{95, 80, 135}},
                                                                    {99, Color{65, 100, 180}}});
  constexpr Color CAMP_GRAD_COLOR_ALL{0, 205, 155};
  auto* color = CAMP_GRAD_COLOR_LIST.Find(isKnown ? campId : int(AppConstData::Unit::Camp::RANDOM_CAMP_ID));
  return color ? *color : CAMP_GRAD_COLOR_ALL;
}
Task<> SongListView::SetupView(SongListViewData viewData, Token token) {
  auto* cached = _cacheBgDict.Find(viewData.BgPath);
  if (!cached) {
    auto load = AssetCatalogManager::Inst()->LoadAsset<Picture>(viewData.BgPath);
    co_await load.AsTask(token, false);
    if (auto* meanwhile = _cacheBgDict.Find(viewData.BgPath)) {  // two cards of one song
      load.Dispose();
      cached = meanwhile;
    } else {
      Dispose();  // the last song's: an evening has dozens, each as large as the screen
      cached = &_cacheBgDict.Set(viewData.BgPath, load);
    }
  }
  _bgImage->sprite = cached->GetAsset();
  _songTitleText->text = viewData.SongTitleText;
  _songDetailText->text = StringUtil::MultipleLine(viewData.SongDetailText);
  _campText->text.clear();
  int campId = int(viewData.CampId);
  bool isKnown = false;
  for (auto& camp : MasterData::Inst().MASTER_CAMP_LIST)
    if (!isKnown && camp.camp_id == campId) {
      isKnown = true;
      _campText->text = camp.name;
    }
  _songGradImage->color = GradColorOf(campId, isKnown);
}
Task<> SongListView::Show(bool isShow, float, Token) {
  _canvasGroup->alpha = isShow;
  co_return;
}
void SongListView::Dispose() {
  for (auto& [path, load] : _cacheBgDict) load.Dispose();
  _cacheBgDict = {};
  _bgImage->sprite = {};
}
