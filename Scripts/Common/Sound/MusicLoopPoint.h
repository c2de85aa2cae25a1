// Where each piece of music loops, in seconds from its beginning.
#pragma once
#include "Engine/Engine.h"

struct MusicLoopPoint {
  struct Data {
    FIELDS(MusicId, StartTime, EndTime)
    int MusicId = 0;
    double StartTime = 0, EndTime = 0;
  };
  FIELDS(DataList)
  std::vector<Data> DataList;
  const Data* GetData(int musicId) const {
    for (auto& d : DataList)
      if (d.MusicId == musicId) return &d;
    return nullptr;
  }
};
