#include "Scripts/Common/Loading/TipsController.h"

#include "Engine/Device/Background.h"
#include "Engine/Ui/Input.h"
#include "Libraries/Orrel/Utils/StringUtil.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstTips.h"

using namespace Engine;

FIELDS_IN(TipsController, Component, _unitImage, _tipsTitleText, _tipsMessageText, _rootTips)

Task<> TipsController::InitAsync() {
  Reset();
  Refill();
  std::vector<Task<>> loads;
  for (auto* tip : _mstTips)
    if (tip->unit_id >= 1 && !_spriteCache.Find(tip->unit_id)) {
      _spriteCache.Set(tip->unit_id, {});
      loads.push_back(LoadIllust(tip->unit_id));
    }
  co_await WhenAll(std::move(loads), token());
}
Task<> TipsController::LoadIllust(int unitId) {
  const auto room = _unitImage->element()->RectSize();
  auto card = co_await Common::Inst()->AssetLoader->UnitIllust.LoadCardAsync(unitId, room, token());
  _spriteCache.Set(unitId, co_await Background([card] { return Pictures::ToPng(card); }, token()));
}
void TipsController::Refill() {
  auto& table = MasterData::Inst().MASTER_TIPS_LIST;
  _table = table.Block();
  _mstTips.clear();
  for (auto& tip : table) _mstTips.push_back(&tip);
  Random::Shared().Shuffle(_mstTips);
}
const MstTips* TipsController::PullData() {
  if (_mstTips.empty()) Refill();
  if (_mstTips.empty()) return nullptr;
  auto* tip = _mstTips.front();
  _mstTips.erase(_mstTips.begin());
  return tip;
}
void TipsController::ExecuteLoadNextTips() {
  auto* tip = PullData();
  auto* picture = tip ? _spriteCache.Find(tip->unit_id) : nullptr;
  ShowIllust(picture ? *picture : "").Forget();
  _tipsTitleText->text = picture ? tip->title : "";
  _tipsMessageText->text = picture ? StringUtil::MultipleLine(tip->message) : "";
}
Task<> TipsController::ShowIllust(std::string packed) {
  const Token latest = _latest.Renew(token());
  if (packed.empty()) co_return _unitImage->SetEnabled(false);
  // The idol of the last tip stays until this one comes: between them the place would be empty for a moment.
  _unitImage->overrideSprite = co_await Background([packed] { return Pictures::FromBytes(packed); }, latest);
  _unitImage->SetEnabled(true);
}
void TipsController::SetNextTipsBySceneName(std::string_view sceneName) {
  if (sceneName == "Main") {
    CanTouchNextPage = true;
    ShowTips(true);
  }
  ExecuteLoadNextTips();
}
void TipsController::ShowTips(bool isShow) {
  if (isShow && !_rootTips->active()) _unitImage->SetEnabled(false);  // she was on the last cover
  _rootTips->SetActive(isShow);
}
void TipsController::Reset() {
  _latest.Cancel();
  _spriteCache = {};
  _mstTips.clear();
  CanTouchNextPage = false;
  _unitImage->overrideSprite = {};
}
void TipsController::OnUpdate() {
  if (CanTouchNextPage && Input::Up()) ExecuteLoadNextTips();
}
