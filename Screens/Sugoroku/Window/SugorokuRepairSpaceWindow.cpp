#include "Screens/Sugoroku/Window/SugorokuRepairSpaceWindow.h"

#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/UI/CurrencyCostView.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;
using AppConstData::Sugoroku::RepairGem;

COMPONENT(SugorokuRepairSpaceWindow)
FIELDS_IN(SugorokuRepairSpaceWindow, VantorWindow, _textName, _textConfirm, _currencyCostView, _buttonRepair)

Task<bool> SugorokuRepairSpaceWindow::Create(std::string name, Token flow) {
  auto window = co_await ShowWindow<SugorokuRepairSpaceWindow>(name).With(flow);
  co_return window && window->_isRepair;
}
void SugorokuRepairSpaceWindow::Init(std::string name) {
  const int64_t gems = UserItemManager::GetTotalGemAmount();
  _textName->text = std::move(name);
  _textConfirm->text = Format("{0}ジェムで待機列を整理しますか？", RepairGem);
  _currencyCostView->SetCurrencyText(RepairGem, gems);
  _currencyCostView->SetIconImage(AppConstData::Item::ItemId::FREE_GEM);
  _buttonRepair->interactable = gems >= RepairGem;
  _buttonRepair->OnlyOnClick(this, [this] {
    _isRepair = true;
    Close();
  });
}
