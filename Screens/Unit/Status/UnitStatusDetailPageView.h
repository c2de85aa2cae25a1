// Every figure of one status: HP, attack and defence with their rates first, then all others.
#pragma once
#include "Screens/Unit/Status/UnitStatusDetailContent.h"
#include "Scripts/Common/UI/ViewPool.h"

struct StatusView;

class UnitStatusDetailPageView : public Engine::Component {
 public:
  HAS_FIELDS
  using TextMode = UnitStatusDetailContent::UnitStatusDetailTextMode;
  void ShowView(const StatusView& status, TextMode mode);
  void SetTitleText(std::string title) { _textTitle->text = std::move(title); }
  void HideOtherStatusView() { _otherRows.HideAll(); }

 private:
  using Rows = std::vector<Engine::Ptr<UnitStatusDetailContent>>;
  Engine::Ptr<Engine::Label> _textTitle;
  Engine::Ptr<UnitStatusDetailContent> _contentTemplate;
  Rows _hpStatusViewContents, _atkStatusViewContents, _defStatusViewContents;
  Engine::Ptr<Engine::SceneObject> _rootOtherStatusView;
  ViewPool<UnitStatusDetailContent> _otherRows;
};
