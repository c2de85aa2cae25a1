// Offers the saved parties beside the team that is being edited, and gives back the chosen one.
#pragma once
#include <array>

#include "Screens/Battle/Request/BattleStartParams.h"
#include "Screens/PartyEdit/PartyEditAPI.h"
#include "Scripts/Common/Window/VantorWindow.h"

class PartyLoadStock;

class PartyLoadWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr int PARTY_UNIT_MAX = 5;
  struct CurrentPartyUnitParams {
    int64_t UserUnitId = 0;
    int UnitId = 0, FollowIndex = -1;
    int64_t UserId = 0;  // of her producer; 0: the player
    int Rank = 0, Level = 0, SkinId = 0, SdUnitId = 0;
    bool IsSupport() const;
  };
  struct CurrentPartyParams {
    StageConst::BattleDeckLayerOptions Options{};
    std::array<CurrentPartyUnitParams, PARTY_UNIT_MAX> UnitParamsList{};
    BattleStartParams::RequestParams::DeckLayerParams ToDeckLayerParams() const;
  };
  using OnSelectParty = std::function<void(const UserPartyVantor&)>;
  void Init(CurrentPartyParams currentParty, OnSelectParty onSelectParty);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void SetTeamView();
  void OnSelectedPartyStock(int partyId);
  void Confirm();

  Engine::Ptr<Engine::SceneObject> _scrollBase, _notExistObj;
  Engine::Ptr<PartyLoadStock> _currentParty;
  Engine::Ptr<Engine::Button> _btnYes, _btnClose;
  std::vector<Engine::Ptr<PartyLoadStock>> _partyStockList;
  PartyEditAPI::Stocks _userPartyList;
  const UserPartyStockVantor* _selectedUserParty = nullptr;
  OnSelectParty _onSelectParty;
};
