#include "Screens/Unit/Trust/UnitTrustSceneManager.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Unit/Trust/UnitTrustScrollContent.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Unit/UnitFilterManager.h"

using namespace Engine;

FIELDS_IN(UnitTrustSceneManager, Component, _unitFilterManager, _verticalList, _gridLayout)
REGISTER ScreenTemplate<UnitTrustSceneManager>(ScreenName::UnitTrust);

static Task<> LoadTrust() { MasterData::Inst().UpdateData(co_await Server::Change("UnitTrust", "index")); }

Task<> UnitTrustSceneManager::Init() {
  co_await LoadTrust().With(token());
  _model->InitData();
  _verticalList->Init(*_gridLayout);
  _verticalList->OnShowItem.Add(this, [this](Ptr<Element> row, int index) {
    row->Get<UnitTrustScrollContent>()->Init(_model, _model->CharaList().at(size_t(index)));
  });
  _unitFilterManager->SetFilter(FILTER_KEY);
  auto* filter = GlobalUnitFilterCache::Inst().GetFilter(FILTER_KEY, true).get();
  filter->Subscribe(this, [this, filter] { SetScroll(filter->CurrentFilterCamp); });
  SetScroll(filter->CurrentFilterCamp);
  Common::Inst()->GlobalMenu()->SetHelpButton([] { ShowWindow<InfoWindow>("UnitBook"); });
}
void UnitTrustSceneManager::SetScroll(AppConstData::Unit::Camp camp) {
  _model->GetFilterAndSortList(camp);
  _verticalList->SetItemCount(int(_model->CharaList().size()));
}
