// Shows one loading tip at a time, with the picture of an idol: in random order, and none twice before all
// were shown.
#pragma once
#include "Engine/Engine.h"

class TableBlock;
struct MstTips;

class TipsController : public Engine::Component {
 public:
  HAS_FIELDS
  bool CanTouchNextPage = false;  // a tap anywhere shows the next one

  Engine::Task<> InitAsync();  // gets tips and pictures ready
  void Reset();
  void ShowTips(bool isShow);
  void SetNextTipsBySceneName(std::string_view sceneName);
  void ExecuteLoadNextTips();

 protected:
  void OnUpdate() override;

 private:
  void Refill();
  const MstTips* PullData();
  Engine::Task<> LoadIllust(int unitId);
  Engine::Task<> ShowIllust(std::string packed);

  Engine::Ptr<Engine::Image> _unitImage;
  Engine::Ptr<Engine::Label> _tipsTitleText, _tipsMessageText;
  Engine::Ptr<Engine::SceneObject> _rootTips;
  std::vector<const MstTips*> _mstTips;        // still to come in this round
  std::shared_ptr<const TableBlock> _table;    // whose rows they are
  Engine::Map<int, std::string> _spriteCache;  // packed: one is shown, and each takes 2 MB
  Engine::CancelSource _latest;
};
