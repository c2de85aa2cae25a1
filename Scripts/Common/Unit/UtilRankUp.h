// The rules of crystals: whose they are, and whether those that the player owns pay for a rank-up. The server
// decides; these only say what is offered and marked.
#pragma once
#include <cstdint>
#include <string>
#include <utility>
#include <vector>

struct UserUnit;

class UtilRankUp {
 public:
  using Crystals = std::vector<std::pair<int, int64_t>>;  // items and how many of each
  struct Recipe {
    int count = 0;  // 0: there is no such rank-up
    int materialRank = 0;
    bool isSame = false;  // her own crystals only; else any of her label
  };

  static Crystals GetOwnedCrystals();  // in the order of the item table
  static Recipe GetRecipe(int campId, int baseRank);

  static int GetRankUpItemId(int unitId, int rank);  // 0 when there is none
  static int ItemUnitId(int itemId);
  static int ItemUnitRank(int itemId);
  static int ItemCamp(int itemId);
  static bool IsUnitRankUpItem(int itemId);
  static bool IsMaxRankItem(int rank);
  static bool IsTopRankOfGrade(int grade, int rank);  // from here on a rank-up is celebrated as her last
  static std::string ToMaterialText(const std::vector<int>& itemIds);  // as requests name them

  static bool IsEnableRankUp(const Crystals& owned, const UserUnit& idol);
  static bool IsEnableRankUp(const Crystals& owned, int itemId);
  static bool IsExistCanRankUpUnit(const Crystals& owned);
  static bool IsExistCanRankUpItem(const Crystals& owned);

 private:
  static bool IsEnableRankUp(const Crystals& owned, int unitID, int rank, bool isItemRankUp);
};
