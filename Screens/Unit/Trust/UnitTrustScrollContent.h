// A character in the trust list: her picture, how close she has become, and an icon for each of her idols.
#pragma once
#include "Screens/Unit/Trust/UnitTrustModel.h"
#include "Scripts/Common/UI/ViewPool.h"

class TrustGaugeView;
class UnitListIcon;

class UnitTrustScrollContent : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr const char* CAMP_BG_PATH = "Screen/UnitTrust/Texture/ui_book01.png[book_chr_bg{0:D2}]";
  void Init(std::shared_ptr<const UnitTrustModel> model, int charaId);

 private:
  void SetUnitListIcons(int charaId);
  void FitIcons(int count);
  Engine::Task<> OnClickUnitIcon(int unitId);

  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Ptr<Engine::Image> _imgChara, _imgBg, _imgCamp;
  Engine::Ptr<Engine::Label> _textCharaName, _textTrustLevel;
  Engine::Ptr<TrustGaugeView> _trustGaugeView;
  Engine::Ptr<Engine::Button> _btnTrustDetail;
  Engine::Ptr<Engine::SceneObject> _objTrustBadge;
  Engine::Ptr<Engine::Flow> _rootUnitIcons;
  Engine::Ptr<UnitListIcon> _iconTemplate;
  ViewPool<UnitListIcon> _icons;
  std::shared_ptr<const UnitTrustModel> _unitTrustModel;
};
