// Picks the catalysts of a test battle from the list of all, and remembers them on this device.
#pragma once
#include "Libraries/Orrel/Framework/BaseUIBehaviour.h"
#include "Scripts/Common/Network/APIResult.h"

class DebugBattleStarterCatalystUI;

class DebugBattleStarterCatalystBoxUI : public BaseUIBehaviour {
 public:
  HAS_FIELDS
  static constexpr const char* SAVE_KEY = "DebugBattleStarterCatalystBoxUI";
  void Init(const std::vector<APIResult>& mstCatalystList);
  void Load();
  void PrepareSave() const;
  void OnButton(std::string name) override;

  void AddUsrCatalyst(int catalystId, bool isReload);
  void ClearUsrCatalyst(bool isReload);
  std::vector<int> GetUsrCatalystIdList() const;
  Engine::Map<int, int> GetUsrCatalsytAmountDic() const;

 private:
  using Entry = Engine::Ptr<DebugBattleStarterCatalystUI>;
  static Entry AddEntry(const Entry& original, std::string objectName, int catalystId);

  Entry _orgMstCatalystUi, _orgUsrCatalystUi;  // hidden; their copies stand beside them
  Engine::Map<int, Entry> _mstCatalystDic;
  std::vector<Entry> _usrCatalystList;
  int _catalystNumber = 0;
};
