// The song card: what is on stage next, shown while a concert loads.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/ILoadAssetOperation.h"
#include "Scripts/Common/AppConstData.h"

class SongListView : public Engine::Component {
 public:
  HAS_FIELDS
  struct SongListViewData {
    std::string SongTitleText, SongDetailText, BgPath;
    AppConstData::Unit::Camp CampId{};
  };
  static Engine::Color GradColorOf(int campId, bool isKnown);

  bool IsDisplay() const { return _canvasGroup->alpha > 0; }
  Engine::Task<> SetupView(SongListViewData viewData, Engine::Token token = {});
  Engine::Task<> Show(bool isShow, float durationTime = 0, Engine::Token token = {});  // at once
  void Dispose();

 private:
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Ptr<Engine::Image> _bgImage, _songGradImage;
  Engine::Ptr<Engine::Label> _songTitleText, _campText, _songDetailText;
  Engine::Map<std::string, LoadAssetOperation<Engine::Picture>> _cacheBgDict;
};
