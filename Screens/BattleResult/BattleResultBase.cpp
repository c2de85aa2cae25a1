#include "Screens/BattleResult/BattleResultBase.h"

#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/Window/BattleStatsWindow.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/WindowConstData.h"

using namespace Engine;

FIELDS_IN(BattleResultBase, Component, Headline, _canvas, _buttonStats, _buttonNext)

void BattleResultBase::Construct(Ptr<ScreenInstance>, SceneParametersPtr parameters) {
  SoundManager::Inst()->PlayCommonSE(SoundData::SE::SE_COMMON_OPEN_WINDOW);
  // Over another screen it covers that one's header and footer, too.
  if (auto launcher = BattleLauncher::Inst(); launcher && !launcher->IsRunningAsForeground())
    _canvas->sortingOrder += WindowConstData::CanvasLayer::ABOVE_GLOBAL;
  _order = parameters->GetValue<BattleResultOrder>(BattleResultOrder::KEY);
  ApiResult()["result_unit_voice"].Into(ResultUnitVoice);
  SetupUI(_order);
  PlayResultVoice().Forget();
}
void BattleResultBase::OnDestroy() {
  if (auto launcher = BattleLauncher::Inst()) launcher->CleanResultAsync().Forget();
}

void BattleResultBase::InvokeResultProc(const BattleStartParams::ResultProc& proc) {
  _buttonNext->object()->SetActive(!proc);
  _buttonNext->OnlyOnClick(this, &BattleResultBase::Leave);
  if (proc) proc(ApiResult(), _canvas->object()).Forget();
}

void BattleResultBase::SetupStatsButton(bool isClear) {
  _buttonStats->object()->SetActive(!_order.stats.empty());
  _buttonStats->OnlyOnClick(
      this, [this, isClear] { BattleStatsWindow::Create(_order.stats, isClear, _order.procs); });
}

Task<> BattleResultBase::PlayResultVoice() {
  const std::string address = ResultUnitVoice.VoiceFilePath();
  if (address.empty()) co_return;
  co_await SoundManager::Inst()->PreloadVoice(address).With(token());
  SoundManager::Inst()->PlayVoice(ResultUnitVoice.unit_id, address);
}

Task<> BattleResultBase::Leave() { return ScreenFlows::GoBack(ScreenName::Home); }
