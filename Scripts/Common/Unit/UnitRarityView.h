// The rank of an idol, a crystal or an accessory: its word, and a star for each rank above STAR.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/AssetCatalog/Loader/RankWordLoader.h"

class UnitRarityView : public Engine::Component {
 public:
  HAS_FIELDS
  using FrameType = RankWordLoader::FrameType;
  static constexpr float KEEP_SCALE = -1, SCALE_DETAIL = .6198f, SCALE_CONFIRM = .6406f;

  // What it shows already is not drawn again.
  Engine::Task<> Show(int rank, FrameType frameType = FrameType::LEFT, bool isShowStar = true,
                      float iconScale = KEEP_SCALE, int interiorSkillLevel = 0);
  void ShowWord(int rank) {
    Show(rank, FrameType::LEFT, false, SCALE_DETAIL).Forget();
  }  // as beside a profile
  void Hide() { _root->SetActive(false); }
  void SetStarView(int count, int starSpriteIndex);

 private:
  void Align(FrameType frameType);

  Engine::Ptr<Engine::SceneObject> _root;
  Engine::Ptr<Engine::Image> _rarityWord;
  Engine::Ptr<Engine::Flow> _gridLayoutGroup;
  std::vector<Engine::Picture> _spriteStar;  // by the level of the dorm skill
  int _rankCache = 0, _interiorSkillLevelCache = 0;
  Engine::CancelSource _loading;
};
