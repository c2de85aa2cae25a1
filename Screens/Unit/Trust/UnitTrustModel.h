// The released idols by label, and the characters behind them: one row of the trust list each.
#pragma once
#include <vector>

#include "Scripts/Common/AppConstData.h"

struct MstUnit;

class UnitTrustModel {
 public:
  using Units = std::vector<const MstUnit*>;
  void InitData();
  const Units& GetFilterAndSortList(AppConstData::Unit::Camp camp);
  const Units& SortedList() const { return _unitTrustDataListSorted; }
  const std::vector<int>& CharaList() const { return _charaIdList; }  // in the order of their first idols

 private:
  Units _unitTrustDataListOriginal, _unitTrustDataListSorted;
  std::vector<int> _charaIdList;
};
