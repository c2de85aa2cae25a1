// One group with its members. A stranger can ask to join it and a member can leave; leader and sub-leaders
// also answer requests, move members and change the settings. All changes to the own group go through its
// home screen.
#pragma once
#include "Screens/Guild/GuildRules.h"
#include "Screens/Guild/Window/GuildMemberParts.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class ToggleTab;

class GuildDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(int64_t guildId);

 protected:
  Engine::Task<> Init(Engine::Token token) override;

 private:
  enum Tab { MEMBERS, REQUESTS };
  bool IsOwnGuild() const;
  GuildMemberParts::Viewer Viewer() const;
  Engine::Task<> LoadData(Engine::Token token);
  void InitButtons();
  void Refresh();
  void ShowGuild();
  void ShowList();
  void OnShowItem(Engine::Ptr<Engine::Element> view, int index);

  void OnClickJoin();
  Engine::Task<> Join();
  void OnClickResign();
  Engine::Task<> LoadJoinList();
  Engine::Task<> AnswerRequest(int64_t userId, bool isAccepted);
  void AskToMove(int64_t userId, GuildMemberParts::Move move);

  void InitSettings();
  template <class T>
  void Change(T Guild::* setting, std::type_identity_t<T> value);

  Engine::Ptr<Engine::Image> _imageEmblem;
  Engine::Ptr<Engine::Label> _textName, _textLevel, _textLevelGuildID, _textActivityValue, _textMemberCount,
      _textMinUserLevel, _textJoinCondition, _textJoinDescription;
  Engine::Ptr<Engine::Dropdown> _dropdownMinUserLevel, _dropdownJoinCondition;
  Engine::Ptr<Engine::Button> _buttonChangeEmblem, _buttonEditName, _buttonEditJoinDescription, _buttonResign,
      _buttonSearch, _buttonJoin, _buttonClose;
  std::vector<Engine::Ptr<Engine::SceneObject>> _forManagers, _forOthers;
  Engine::Ptr<ToggleTab> _toggleTab;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::SceneObject> _rowTemplate, _badgeAccept, _rootNotExist;

  Guild _guild;
  GuildRules::Levels _mstGuildLevel;
  std::vector<GuildMember> _guildMemberList, _joinMemberList;
  std::optional<double> _lastGetJoinListTime;
  bool _isMemberView = true;
};
