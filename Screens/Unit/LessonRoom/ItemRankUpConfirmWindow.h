// Shows a crystal before and after its rank-up with what that spends, and sends it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ItemIcon;
class RankUpUsedMaterialsView;
class UnitRarityView;

class ItemRankUpConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr const char* WARNING_MESSAGE_CONFIRM_ITEM_RANK_UP =
      "UR以上の想いの結晶は、STAR以上の\nアイドルのランクアップには使用できません\n\nランクアップを実行しても"
      "いいですか？\n<size=30>（結晶のランクは[アイテム]画面でリセットできます）";
  void Init(int targetId, std::vector<int> selectedMaterialItemList, Engine::Action<> onCloseEvent);

 private:
  void OnClickExecute();
  Engine::Task<> ExecuteItemRankUp();

  Engine::Ptr<ItemIcon> _itemIconBefore, _itemIconAfter;
  Engine::Ptr<UnitRarityView> _beforeRarityView, _afterRarityView;
  Engine::Ptr<RankUpUsedMaterialsView> _materialsView;
  Engine::Ptr<Engine::Button> _btnExcute;
  int _targetId = 0;
  std::vector<int> _materials;
  Engine::Action<> _onCloseEvent;
};
