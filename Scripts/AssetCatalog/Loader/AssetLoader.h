// The loaders of the game's standard pictures: `Common::Inst()->AssetLoader->Item.AttachNoframeIcon(image,
// itemId);`
#pragma once
#include "Scripts/AssetCatalog/Loader/ArtifactIconLoader.h"
#include "Scripts/AssetCatalog/Loader/BadgeLoader.h"
#include "Scripts/AssetCatalog/Loader/EquipmentLoader.h"
#include "Scripts/AssetCatalog/Loader/FavoriteIconFrameLoader.h"
#include "Scripts/AssetCatalog/Loader/GiftPackLoader.h"
#include "Scripts/AssetCatalog/Loader/HotelInteriorLoader.h"
#include "Scripts/AssetCatalog/Loader/ItemIconLoader.h"
#include "Scripts/AssetCatalog/Loader/LogoLoader.h"
#include "Scripts/AssetCatalog/Loader/MemoryLoader.h"
#include "Scripts/AssetCatalog/Loader/MovieLoader.h"
#include "Scripts/AssetCatalog/Loader/MusicIconLoader.h"
#include "Scripts/AssetCatalog/Loader/NoneSprite.h"
#include "Scripts/AssetCatalog/Loader/RankWordLoader.h"
#include "Scripts/AssetCatalog/Loader/SDSkeletonLoader.h"
#include "Scripts/AssetCatalog/Loader/SkillIconLoader.h"
#include "Scripts/AssetCatalog/Loader/TopicLoader.h"
#include "Scripts/AssetCatalog/Loader/UnitIllustLoader.h"
#include "Scripts/AssetCatalog/Loader/UnitOverlayCutInLoader.h"
#include "Scripts/AssetCatalog/Loader/UnitPuppetLoader.h"
#include "Scripts/AssetCatalog/Loader/UnitSignLoader.h"
#include "Scripts/AssetCatalog/Loader/UnitSkeletonSnapLoader.h"

class AssetLoader {
 public:
  ItemIconLoader Item;
  MusicIconLoader Music;
  SDSkeletonLoader SDSkeleton;
  UnitPuppetLoader UnitPuppet;
  UnitIllustLoader UnitIllust;
  BadgeLoader Badge;
  FavoriteIconFrameLoader FavoriteFrame;
  SkillIconLoader Skill;
  HotelInteriorLoader Interior;
  ArtifactIconLoader Artifact;
  RankWordLoader RankWord;
  EquipmentLoader Equipment;
  MemoryLoader Memory;
  ::NoneSprite NoneSprite;
  TopicLoader Topic;
  UnitSkeletonSnapLoader UnitSkeletonSnap;
  GiftPackLoader GiftPack;
  LogoLoader Logo;
  UnitOverlayCutInLoader UnitCutIn;
  UnitSignLoader UnitSign;
  MovieLoader Movie;

  void Construct(Engine::Token token = {});
  void Clear();  // forgets what it keeps
  // The unit itself when it is in the list, else the first one of her character, else the default.
  static int TryGetLoadableUnitId(const std::vector<int>& loadableUnitIdList, int unitId, int defaultUnitId);
};
