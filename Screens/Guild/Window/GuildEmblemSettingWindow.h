// Offers the emblems for a group and hands the choice to the caller, who saves it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class EmblemItem;
struct GuildEmblems;

class GuildEmblemSettingWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int currentEmblemId, Engine::Action<int> onButtonOK);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void SetupEmblem(const GuildEmblems& emblems);
  void OnClickEmblem(int emblemId);

  Engine::Ptr<Engine::Button> _btnOk, _btnClose;
  Engine::Ptr<Engine::SceneObject> _content;
  std::vector<Engine::Ptr<EmblemItem>> _emblemItemList;
  Engine::Action<int> _onButtonOK;
  int _selectedEmblemID = 0;
};
