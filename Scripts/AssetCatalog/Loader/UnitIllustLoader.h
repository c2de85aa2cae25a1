// Pictures of the idols: whole figures and icons.
#pragma once
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Const/UnitConst.h"

class UnitIllustLoader {
 public:
  static constexpr const char *ILLUST_PATH = "UnitIllust/unit_full/unit_full_{0:D6}.png",
                              *ACTIVITY_PATH = "UnitIllust/unit_full/unit_full_{0:D6}_{1}.png",
                              *ICON_PATH = "unit_icon/unit_icon_{0:D6}.png";
  void Construct(Engine::Token token) { _cancellationToken = std::move(token); }
  Engine::Task<Engine::Picture> LoadIllustAsync(int unitId, Engine::Token token = {}) const {
    return LoadSprite(Engine::Format(ILLUST_PATH, unitId), std::move(token));
  }
  // In the pose of an activity that she stood out with.
  Engine::Task<Engine::Picture> LoadIllustAsync(int unitId, UnitConst::ActivityTagType activity,
                                                Engine::Token token = {}) const {
    return LoadSprite(Engine::Format(ACTIVITY_PATH, unitId, activity), std::move(token));
  }
  // For cards and tips, of which many are kept: no larger than it is shown in the room.
  Engine::Task<Engine::Picture> LoadCardAsync(int unitId, Engine::Vector2 room, Engine::Token token) const;
  void AttachCard(Engine::Ptr<Engine::Image> image, int unitID) const;
  void AttachUnitImage(Engine::Ptr<Engine::Image> image, int unitID, Engine::Token token = {}) const;
  Engine::Routine LoadUnitImage(int unitID, Engine::Token token = {}, SpriteCallback callback = {}) const;
  // Icons are kept, whatever becomes of a caller's token.
  Engine::Task<Engine::Picture> LoadIconAsync(int unitId, Engine::Token token = {}) const;
  Engine::Task<Engine::Picture> LoadCharaIcon(int unitID, Engine::Token token = {},
                                              SpriteCallback callback = {}) const;
  void AttachUnitIcon(Engine::Ptr<Engine::Image> image, int unitID,
                      Engine::Token token = {}) const;  // none for a negative id
  void Dispose() { _cacheLoaderDict.Dispose(); }

 private:
  SpriteCache<int> _cacheLoaderDict;
  Engine::Token _cancellationToken;
};
