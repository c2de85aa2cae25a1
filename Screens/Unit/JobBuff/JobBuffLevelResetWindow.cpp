/*
 * Shows the terms of a reset and carries it out. Init only stores the position and the callback;
 * Prepare asks the server for the terms, fills the view and connects the button. Reset then sends
 * the request, tells the owner and closes.
 */
#include "Screens/Unit/JobBuff/JobBuffLevelResetWindow.h"

#include "Screens/Unit/JobBuff/JobBuffAPI.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Reward/RewardListView.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

COMPONENT(JobBuffLevelResetWindow)
FIELDS_IN(JobBuffLevelResetWindow, VantorWindow, _returnedItems, _textDescription, _currencyFluctuationView,
          _btnReset)

void JobBuffLevelResetWindow::Init(AppConstData::Unit::Job jobId, Action<> onReset) {
  _job = jobId;
  _onReset = std::move(onReset);
}
Task<> JobBuffLevelResetWindow::Prepare(Token token) {
  auto* job = MasterData::Inst().MASTER_UNIT_JOB_DICT.Find(int(_job));
  // job->name is needed below, so a position without a master row cancels the window before the
  // server is asked.
  if (!job) throw Cancelled();
  const auto terms = co_await JobBuffAPI::GetResetTerms(_job).With(token);
  const int64_t gems = UserItemManager::GetTotalGemAmount();
  _returnedItems->Init(terms.returned, IconSize::GIFT);
  _textDescription->text = Format("ジェムを{0}消費して\n{1}のレベルをリセットします", terms.cost, job->name);
  _currencyFluctuationView->SetItemIcon(terms.costItemId);
  _currencyFluctuationView->Output(gems, gems - terms.cost);
  // With a cost of 300, 500 gems enable the button and 299 do not.
  _btnReset->interactable = gems >= terms.cost;
  _btnReset->OnlyOnClick(this, &JobBuffLevelResetWindow::Reset);
}
Task<> JobBuffLevelResetWindow::Reset() {
  // The copy lives in the coroutine, so the call after the wait does not depend on the member.
  const Action<> onReset = _onReset;
  co_await JobBuffAPI::Reset(_job);
  onReset();
  Close();
}
