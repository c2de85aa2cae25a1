// Where the player chooses the idol and the frame of the own icon.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class FavoriteIcon;
class FrameSelect;
class OwnedIdolGrid;
class ToggleTab;
class FavoriteSettingWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr const char* FILTER_KEY = "Home::FavoriteSettingWindow";
  void Init(Engine::Action<> onOKAction) { _onOKAction = onOKAction; }

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void SetUnitScroll();
  void OnShowItemFrame(FrameSelect& cell, int frameId);
  void Choose(int unitId, int frameId);
  Engine::Task<> SaveFavoriteInfo();

  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  Engine::Ptr<ToggleTab> _toggleTab;
  Engine::Ptr<OwnedIdolGrid> _grid;
  Engine::Ptr<CachedVerticalList> _verticalListFrame;
  Engine::Ptr<FrameSelect> _favoriteIconTemplate;
  Engine::Ptr<Engine::Button> _btnOK, _btnCancel;
  int _favoriteUnitId = 0, _favoriteFrameId = 0;
  Engine::Action<> _onOKAction;
};
