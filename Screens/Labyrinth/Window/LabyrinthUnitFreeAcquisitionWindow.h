// The cell on which one of four costumes is rented. Renting also leads there.
#pragma once
#include "Screens/Labyrinth/Window/BaseLabyrinthWindow.h"

class LabyrinthUnitFreeAcquisitionIcon;
struct UserLabyrinthStage;
struct UserLabyrinthUnitGroup;

class LabyrinthUnitFreeAcquisitionWindow : public BaseLabyrinthWindow {
 public:
  HAS_FIELDS
  struct Candidate {
    int UnitId = 0;
    int64_t Amount = -1;  // of her exchange item; negative: she has none
    Engine::DateTime Open;
  };
  void ExecuteAutoProcess() override { ChooseRecommended().Forget(); }
  static int Recommend(const std::vector<Candidate>& candidates);  // the index

 protected:
  void Show(const UserLabyrinthStage& stage) override;
  Engine::Task<> Proceed() override;

 private:
  static constexpr int NONE = -1;
  Candidate ShowCandidate(int index, const UserLabyrinthUnitGroup& member);
  void SelectUnit(int index);
  Engine::Task<> ChooseRecommended();

  std::vector<Engine::Ptr<LabyrinthUnitFreeAcquisitionIcon>> _iconArray;
  int _selectUnitPositionId = NONE, _recommendIndex = 0;
};
