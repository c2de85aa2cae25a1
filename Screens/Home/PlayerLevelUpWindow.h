// Tells the player of a higher level, and what it brings.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class PlayerLevelUpWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Next = std::function<void()>;
  static void Create(int prevLv, int currentLv, std::vector<GiftData> giftList, Next onClose);
  // A level-up on the way here, told by the scene before. False when there was none: then nothing opens.
  static bool CreateFromSceneParam(Next onClose);
  void Close() override;
  static void Build(Engine::Ptr<Engine::SceneObject> root);

 private:
  void Initialize(int prevLv, int currentLv, const std::vector<GiftData>& giftList);
  Engine::Ptr<Engine::Label> _beforeLevel, _currentLevel;
  Engine::Ptr<Engine::SceneObject> _rootIconParent;
  Engine::Ptr<Engine::Button> _buttonClose;
  int64_t _gemCount = 0;
};
