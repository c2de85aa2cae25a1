// Tells of a memory, and leads to where it can be had.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class MemoryInfoPanel;
struct MstMemory;

class MemoryDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(int memoryId);
  void Init(const MstMemory* memory);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void SwitchRightButton(const std::string& memoryRoute);
  void GoToObtain();

  Engine::Ptr<Engine::Label> _textTitleMemoryName, _textRoute;
  Engine::Ptr<MemoryInfoPanel> _memoryInfoPanel;
  Engine::Ptr<Engine::Button> _btnRight, _btnLock;
  const MstMemory* _mstMemory = nullptr;
};
