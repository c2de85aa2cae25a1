// Chooses the emblem of the tour community, and saves it.
#pragma once
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class EmblemItem;

class LegionEmblemSettingWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr const char* CHANGE_LEGION_EMBLEM_MESSAGE_TITLE = "ツアーコミュニティアイコン変更";
  // `onExecute` gets the reply of a change.
  void Init(int currentEmblemId, std::vector<int> emblemIds, Engine::Action<APIResult> onExecute);

 private:
  void AddEmblem(int emblemId);
  void OnClickEmblem(int emblemId);
  Engine::Task<> Save(Engine::Action<APIResult> onExecute);

  Engine::Ptr<Engine::Button> _btnOk;
  Engine::Ptr<Engine::SceneObject> _content;
  std::vector<Engine::Ptr<EmblemItem>> _emblemItemList;
  int _selectEmblemID = 0;
};
