#include "Screens/Unit/Trust/UnitTrustSceneManager.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Unit/Trust/UnitTrustScrollContent.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Unit/UnitFilterManager.h"

using namespace Engine;

FIELDS_IN(UnitTrustSceneManager, Component, _unitFilterManager, _verticalList, _gridLayout)
REGISTER ScreenTemplate<UnitTrustSceneManager>(ScreenName::UnitTrust);

static Task<> LoadTrust() { MasterData::Inst().UpdateData(co_await Server::Change("UnitTrust", "index")); }

Task<> UnitTrustSceneManager::Init() {
  co_await UnlessDropped(LoadTrust(), token());  // else the list tells what the login told
  _model->InitData();
  _verticalList->Init(*_gridLayout);
  _unitFilterManager->SetFilter(FILTER_KEY, {this, &UnitTrustSceneManager::SetScroll});
  Common::Inst()->GlobalMenu()->SetHelpButton([] { ShowWindow<InfoWindow>("UnitBook"); });
}
void UnitTrustSceneManager::SetScroll() {
  _model->GetFilterAndSortList(_unitFilterManager->Filter().CurrentFilterCamp);
  _verticalList->Show<UnitTrustScrollContent>(_model->CharaList(),
                                              [this](auto& row, int charaId) { row.Init(_model, charaId); });
}
