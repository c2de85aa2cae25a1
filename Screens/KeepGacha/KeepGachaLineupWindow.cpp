#include "Screens/KeepGacha/KeepGachaLineupWindow.h"

#include "Screens/KeepGacha/KeepGachaIdolIcon.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

FIELDS_IN(KeepGachaLineupParts, Component, _textUnitNameList, _textProbabilityList, _rootUnitIconList, _objBg)
COMPONENT(KeepGachaLineupWindow)
FIELDS_IN(KeepGachaLineupWindow, BaseWindow, _templateKeepGachaLineupParts, _scroll, _buttonClose)

void KeepGachaLineupParts::SetupUI(int index, const MstKeepGachaLot& data) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(data.unit_id);
  _textUnitNameList[index]->text = unit ? unit->name : "";
  _textProbabilityList[index]->text = Format("{0}%", data.probability);
  _rootUnitIconList[index]->Show(data.unit_id);
}

void KeepGachaLineupWindow::Create(int keepGachaID) {
  OldWindowManager::Inst()->Open(LayerName::MAIN, OldWindowManager::WindowName::KEEP_GACHA_LINE_UP,
                                 [keepGachaID](Ptr<BaseWindow> window) {
                                   window.As<KeepGachaLineupWindow>()->SetKeepGachaID(keepGachaID);
                                 });
}
Task<> KeepGachaLineupWindow::Init() {
  constexpr int CELLS = KeepGachaLineupParts::CELLS;
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  const auto reply =
      co_await Server::Ask("KeepGacha", "getLineup", {{"keep_gacha_id", _keepGachaID}}, token());
  auto lots = reply["KeepGachaLineup"].Rows<MstKeepGachaLot>();
  std::ranges::stable_sort(lots, {}, &MstKeepGachaLot::priority);
  Ptr<KeepGachaLineupParts> line;
  for (int i = 0; i < std::ssize(lots); ++i) {
    if (i % CELLS == 0) {
      line = _templateKeepGachaLineupParts->object()
                 ->Clone(_scroll->content->object())
                 ->Get<KeepGachaLineupParts>();
      line->object()->SetActive(true);
      line->SetActiveBg(i / CELLS % 2 == 0);
    }
    line->SetupUI(i % CELLS, lots[i]);
  }
}
