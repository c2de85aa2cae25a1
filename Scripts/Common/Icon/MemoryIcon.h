// A memory: a collectible picture of the idols.
#pragma once
#include "Scripts/Common/Icon/CollectionIcon.h"

class MemoryIcon : public CollectionIcon {
 public:
  static constexpr const char* Address = "Screen/Common/Icon/MemoryIcon.template";
  static Engine::Ptr<MemoryIcon> Create(Engine::Ptr<Engine::SceneObject> parent, float scale);
  void Init(int memoryId);
  void SetNoMemoryUI();
  void SetRankImage(int rank);
  // Init calls none of these three, so whoever reuses an icon for another memory has to set the
  // grey cover, the badge and the lock anew.
  void ShowGrayObj(bool isShow) { _commonPart->ShowGrayoutView(isShow); }
  void ShowBadge(bool isShow) { _commonPart->ShowBadgeView(isShow); }
  void ShowLock(bool isShow) { _commonPart->ShowLockIcon(isShow); }
};
