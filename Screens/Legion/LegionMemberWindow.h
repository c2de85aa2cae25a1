// A tour community and its members. Those who lead the player's own may change its name and emblem here.
#pragma once
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/Legion.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class LegionMemberItem;

class LegionMemberWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int64_t legionId, bool showSetting);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void SetResult(const APIResult& reply);  // what it does not name stays
  void SetView();
  void UpdateView();
  bool IsLedByPlayer() const;
  void OnChangeLegionName();
  void OnChangeEmblem();
  void OnChanged(const APIResult& reply);

  Engine::Ptr<Engine::Image> _imgEmblem;
  Engine::Ptr<Engine::Button> _btnEmblem, _btnChangeEmblem, _btnChangeLegionName;
  Engine::Ptr<Engine::Label> _txtLegionId, _txtLegionName, _txtLegionMemberCount;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<LegionMemberItem> _itemTemplate;

  int64_t _legionId = 0;
  bool _showSetting = false;
  Legion _legionData;
  std::vector<LegionMember> _legionMemberList;
  std::vector<int> _emblemIds;
  int _legionNameMinLength = 0, _legionNameMaxLength = 0;
};
