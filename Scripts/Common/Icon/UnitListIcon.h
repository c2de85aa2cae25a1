// The square icon of an idol that every list shows. It draws the idol; which of its marks are on is up to the
// lists.
#pragma once
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Icon/CollectionIcon.h"
#include "Scripts/Common/Icon/IconEffectSettingData.h"

struct UserUnit;

class UnitListIcon : public CollectionIcon {
 public:
  HAS_FIELDS
  static constexpr const char* Address = "Screen/Common/Icon/UnitListIcon.template";
  static Engine::Ptr<UnitListIcon> Template();  // to be copied, as by a recycling list
  static Engine::Ptr<UnitListIcon> Create(Engine::Ptr<Engine::SceneObject> parent, float scale);

  void Set(std::shared_ptr<::UserUnit> userUnit);
  void Set(int64_t userUnitId);  // of the player; a blank icon when there is none
  // Any idol, as described.
  void Set(int unitID, int rank, int level, bool support = false, int skinID = 0, bool isSample = false,
           int isExEqu = 0, int exEquLevel = 0, int interiorSkillLevel = 0);
  void Set(int unitID, int skinID);  // her picture and camp only
  void SetBlank() { Set(int64_t(0)); }
  bool IsEmpty() const { return !_imageIcon->enabled(); }  // also while her picture loads
  void RegisterOnClickAction(Action action);

  void ShowLevelText(int unitLevel = -1);                // negative: her own
  void ShowUnitTotalPowerText(int64_t totalPower = -1);  // negative: it is worked out
  static std::string GetUnitLevelText(int level);
  void ApplyUnitLevelTextColor();
  void ApplyUnitLevelTextColor(bool applyLevelSync);

  void SetRankStageFrame(int unitRank);
  void SetRankPlateAndFrame(int unitRank);
  void SetRankPlusIcon(int unitRank);
  void SetMythStarView(AppConstData::Unit::Rank rank);
  void HideMythStarView();
  void SetMythStarSprite(int starSpriteIndex);
  void SetCampIcon(AppConstData::Unit::Camp label);
  void SetCharaIllust(int unitId, int skinId = 0);
  void SetUnitImageView(bool isView) { _imageIcon->SetEnabled(isView); }

  void SetLockIndicatorActive(bool isActive) { _commonPart->ShowLockIcon(isActive); }
  void SetBgGrayOut(bool isActive) { _commonPart->ShowGrayoutView(isActive); }
  void SetPlusIndicator(bool isActive);  // an empty slot that can be chosen
  void SetSamePartyIndicatorActive(bool isActive) { Show(_imgSamePartyIndicator, isActive); }
  void SetOtherPartyIndicatorActive(int partyNumber);
  void SetOnGrowthSyncIndicatorActive(bool isActive) { Show(_imgOnGrowthSyncIndicator, isActive); }
  void SetOffGrowthSyncIndicatorActive(bool isActive) { Show(_imgOffGrowthSyncIndicator, isActive); }
  void SetMaxRankIndicatorActive(bool isActive) { Show(_imgBgMaxRankIndicator, isActive); }
  void SetMaxLevelIndicatorActive(bool isActive) { Show(_imgBgMaxLevelIndicator, isActive); }
  void ShowUnitMaxLevel(bool isShow) { _isShowUnitMaxLevel = isShow; }  // for the next Set

  Engine::Ptr<Engine::Image> ImgCamp() const { return _imgCamp; }
  Engine::Ptr<Engine::Image> ImgIllustUnit() const { return _imageIcon; }
  Engine::Ptr<Engine::Image> RankFrame() const { return _imgRankFrame; }
  Engine::Ptr<Engine::Label> TxtUnitLevel() const { return _txtUnitLevel; }
  int64_t UserUnitId() const { return _userUnitId; }
  int64_t UserUnitRefId() const { return _userUnitRefId; }
  int UserUnitRefType() const { return _userUnitRefType; }
  int UnitId() const { return _unitId; }
  std::shared_ptr<::UserUnit> UserUnit() const { return _userUnit; }
  Engine::Ptr<Engine::Label> TextOther;  // for the lists' own use
  IconEffectSettingData RankStarEffect;

 private:
  static void Show(const Engine::Ptr<Engine::Image>& part, bool isShow) { part->object()->SetActive(isShow); }
  void SetupUI();
  void ShowBlank();
  void ShowMaxLevelBackground();
  Engine::Ptr<Engine::Image> _imgRankPlus, _imgCamp, _imgSamePartyIndicator, _imgOnGrowthSyncIndicator,
      _imgOffGrowthSyncIndicator, _imgBgMaxRankIndicator, _imgBgMaxLevelIndicator;
  std::vector<Engine::Picture> _spriteStar;  // by the level of her dorm skill
  std::vector<Engine::Ptr<Engine::Image>> _imgsMythStar;
  Engine::Ptr<Engine::Label> _txtUnitLevel, _textOtherPartyIndicator;
  Engine::Ptr<Engine::SceneObject> _objIconSample;
  RichTextOffset _unitLevelDefaultTextColor, _unitLevelSyncTextColor;
  bool _isShowUnitMaxLevel = false, _isUnitSample = false;
  int64_t _userUnitId = 0, _userUnitRefId = 0;
  int _userUnitRefType = 0, _unitId = 0;
  std::shared_ptr<::UserUnit> _userUnit;
};
