// The player's saved parties: up to ten, each edited on the party screen, named, deleted or moved.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"
#include "Screens/PartyEdit/PartyEditAPI.h"

class PartyStock;
class VuvirUserText;

class PartyRegisterManager : public Engine::Component, public IConstructibleFromScene {
 public:
  HAS_FIELDS
  static constexpr int REGISTER_PARTY_COUNT = 10, MAX_PARTY_NAME_LENGTH = 10;
  void Construct(Engine::Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) override;
  // The ids of the ten places: the saved parties in their order, then the free ids from the lowest on.
  static std::vector<int> AssignPartyIds(const PartyEditAPI::Stocks& stocks);
  static std::string ValidatePartyName(const std::string& partyName);  // what is wrong with it

 private:
  Engine::Task<> StartProc(Engine::Ptr<ScreenInstance> hostScene);
  void UpdateView(PartyEditAPI::Stocks stocks);
  const UserPartyStockVantor* FindStock(int partyId) const;
  void OnClickPartyEdit(int partyId);
  void OnClickChangePartyName(int partyId);
  Engine::Task<> ChangePartyName(int partyId, std::string inputName);
  void OnClickDeleteParty(int partyId);
  Engine::Task<> DeleteParty(int partyId);

  Engine::Ptr<Engine::SceneObject> _content;
  Engine::Ptr<Engine::Button> _btnChangePartyOrder;
  Engine::Ptr<VuvirUserText> _userText;
  std::vector<Engine::Ptr<PartyStock>> _partyStockList;
  PartyEditAPI::Stocks _userPartyList;
};
