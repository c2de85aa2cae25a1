// Small sprites that are on almost every screen. They are loaded once in a title pass; look-ups outside a
// table, and before it is loaded, give no sprite.
#pragma once
#include "Engine/Core/Task.h"
#include "Engine/Draw/Picture.h"
#include "Scripts/Common/AppConstData.h"

// Holds one table whose order each derived class sets in its Preload.
class PreloadedSprites {
 public:
  // A negative index or one past the end gives the empty picture.
  const Engine::Picture& At(int index) const;
  void Clear() { _sprites.clear(); }

 protected:
  // The sprites of one sheet, by their names.
  static Engine::Task<std::vector<Engine::Picture>> Load(std::string sheet, std::vector<std::string> names,
                                                         Engine::Token token);
  // Writes through the pointer when the load ends, so the table may not be moved or destroyed
  // before then.
  static Engine::Task<> Fill(std::vector<Engine::Picture>* sprites, std::string sheet,
                             std::vector<std::string> names, Engine::Token token);
  std::vector<Engine::Picture> _sprites;
};

class PreloadedCampSpriteCache : public PreloadedSprites {
 public:
  // These must match the order in which Preload appends the last two names.
  static constexpr int IDX_RANDOM_CAMP = 8, IDX_SPECIAL_3_CAMP = 9;
  Engine::Task<> Preload(Engine::Token token = {});
  const Engine::Picture& GetSpriteCircle(AppConstData::Unit::Camp campID) const;
  // Takes the camp's number, not a place in the table: 99 reads place 8.
  const Engine::Picture& GetSpriteCircle(int campID) const {
    return GetSpriteCircle(AppConstData::Unit::Camp(campID));
  }
};
class PreloadedEquipTypeSpriteCache : public PreloadedSprites {
 public:
  Engine::Task<> Preload(Engine::Token token = {});
  // The enum's values 0 to 3 are the places themselves.
  const Engine::Picture& GetSprite(AppConstData::Unit::Type equipType) const { return At(int(equipType)); }
  const Engine::Picture& GetSprite(int equipTypeId) const { return At(equipTypeId); }
};
class PreloadedJobSpriteCache : public PreloadedSprites {
 public:
  Engine::Task<> Preload(Engine::Token token = {});
  // Jobs 0 to 5 have icons; the ROLE_ values from 11 up lie past the end and give none.
  const Engine::Picture& GetSprite(AppConstData::Unit::Job job) const { return At(int(job)); }
  const Engine::Picture& GetSprite(int jobId) const { return At(jobId); }
};
class PreloadedRoleSpriteCache : public PreloadedSprites {
 public:
  Engine::Task<> Preload(Engine::Token token = {});
  // AREA_OF_EFFECT, 13, is place 0 with the common icon, and DEBUFFER, 19, is place 6. The two
  // roles below 13 give none.
  const Engine::Picture& GetSprite(AppConstData::Unit::Role role) const {
    return At(int(role) - int(AppConstData::Unit::Role::AREA_OF_EFFECT));
  }
  const Engine::Picture& GetSprite(int role) const { return At(role); }  // the place in the table
};
class PreloadedRankFrameSpriteCache : public PreloadedSprites {
 public:
  Engine::Task<> Preload(Engine::Token token = {});
  const Engine::Picture& GetFrameSprite(int rankFrameIndex) const { return At(rankFrameIndex); }
  const Engine::Picture& GetPlateSprite(int rankPlateIndex) const;
  // True for 4, 6, 8 and 10, the same ranks as IsPlusRank.
  static bool IsShowRankPlusIcon(int rank) { return rank >= 4 && rank <= 10 && rank % 2 == 0; }
  // The base's Clear is not virtual: call this one on the derived type, or the plates stay.
  void Clear() {
    PreloadedSprites::Clear();
    _plates.clear();
  }

 private:
  // Filled after the frames, so for a while frames can be there without plates.
  std::vector<Engine::Picture> _plates;
};
