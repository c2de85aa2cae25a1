// The four goods of a shop cell: for sale while the player stands on it, else only to be looked at.
#pragma once
#include "Screens/Labyrinth/Window/BaseLabyrinthWindow.h"

class LabyrinthMarketIcon;
struct UserLabyrinthStage;

class LabyrinthShopWindow : public BaseLabyrinthWindow {
 public:
  HAS_FIELDS

 protected:
  void Show(const UserLabyrinthStage& stage) override;
  Engine::Task<> Execute() override;

 private:
  void SetupShopItemIcons();
  Engine::Task<> BuyItemAsync(int shopId, int innerId);

  std::vector<Engine::Ptr<LabyrinthMarketIcon>> _labyrinthShopItems;
  Engine::Ptr<Engine::Image> _unitImage;
  Engine::Ptr<Engine::SceneObject> _notItemIndicatorView;
};
