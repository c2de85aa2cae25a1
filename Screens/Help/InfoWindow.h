// A page of help from the server, with a way to the tutorial that belongs to it.
#pragma once
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/Window/VantorWindow.h"

class TextTagObjectGenerator;
struct MstContentTutorial;

class InfoWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Action = std::function<void()>;
  void Init(std::string infoName, Action onClosed = {}, Action onClickTutorial = {},
            bool isHighPriority = false, bool playADVWithoutMoveToHome = false);
  void SetPostInfo(std::string controller, std::string operation, NetManager::Parameters post);
  void SetOnClickTutorial(Action onClick);  // none hides the button
  void SetOnClickImageTutorial(std::shared_ptr<MstContentTutorial> mstContentTutorial);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;
  Engine::Task<> OnWindowClosed(Engine::Token token) override;
  void OnUpdate() override;

 private:
  void SetOnClickTutorialADV(std::string script, int contentId);

  Engine::Ptr<Engine::Label> _textTitle;
  Engine::Ptr<Engine::SceneObject> _rootContents;
  Engine::Ptr<TextTagObjectGenerator> _textTagObjectGenerator;
  Engine::Ptr<Engine::Button> _buttonTutorial, _buttonImageTutorial;
  std::string _controllerName, _functionName;
  NetManager::Parameters _post;
  Action _onClosed;
  bool _isHightPriority = false;  // above what opens later, until the page itself opens something
  bool _playADVWithoutMoveToHome = false;
  int _beforeWindowCount = 0;
};
