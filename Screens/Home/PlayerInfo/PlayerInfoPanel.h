// What a profile tells of its player. On the own one, each piece can be changed.
#pragma once
#include "Scripts/Common/Network/APIResult.h"

class BadgeBoard;
class FavoriteIcon;
class PanelValueView;
class ProfileComment;
class UnitListIcon;
class VipIcon;
struct UserStatus;
class PlayerInfoPanel : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const APIResult& reply, bool isMyProfile, bool canEditMyProfile);

 private:
  void ShowStatus(const UserStatus& status, const APIResult& reply);
  void ShowOwnIdols(const APIResult& profile, bool canEdit);
  void ShowOwnIdol(size_t slot, int64_t userUnitId, bool canEdit);
  void ShowOthersIdols(const APIResult& profile);
  void LoadBadge(APIResult result);
  void BindEditing();
  void OnClickEditName();
  void OnCloseFavoriteSetting();
  void OpenMainUnitList();
  void OnCloseMainUnitList();
  Engine::Task<> ChangeServer();

  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  Engine::Ptr<Engine::Label> _textPlayerName, _textLv, _textGuild, _textAreaStage, _textID, _textServer;
  Engine::Ptr<PanelValueView> _totalPowerView;
  Engine::Ptr<VipIcon> _vipIcon;
  Engine::Ptr<ProfileComment> _comment;
  std::vector<Engine::Ptr<UnitListIcon>> _charaListIcon;
  Engine::Ptr<BadgeBoard> _board;
  Engine::Ptr<Engine::Button> _btnChangeFavorite, _btnEditName, _btnEditComment, _btnChangeServer,
      _buttonEditBadge;
};
