// A line of rewards, each with its names and its chance.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/Icon/GiftIcon.h"

class ProbabilityGiftParts : public Engine::Component {
 public:
  HAS_FIELDS
  void SetInitSetActive();  // empties all cells
  // `ratio` in percent is shown where there is no text.
  void SetProbabilityStatus(const GiftData& gift, double ratio, const std::string& probabilityText,
                            int index);
  void SetPartsActive(int index, bool isShow) { _cells[index].root->SetActive(isShow); }
  void SetActiveBg(int index, bool isShow) { _cells[index].bg->SetActive(isShow); }
  void SetOnClickIconEvent(std::function<void(int64_t unitId)> onClick);  // of cells that show idols

 private:
  struct Cell {
    Engine::Ptr<Engine::SceneObject> root, bg;
    Engine::Ptr<Engine::Label> mainName, subName, probability;
    Engine::Ptr<GiftIcon> icon;
    FIELDS(root, bg, mainName, subName, probability, icon)
  };
  static void ShowIdol(Cell& cell, int unitId);
  static void ShowInterior(Cell& cell, int interiorId);

  std::vector<Cell> _cells;
};
