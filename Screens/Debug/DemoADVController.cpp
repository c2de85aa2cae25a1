/*
 * Starts the common services on its own, then plays story scripts on request. Both reload buttons
 * run through `Reload`, which differs only in the source it is given: a local file or the server's
 * scenario by id. A source returns the script, or an empty string when there is nothing to play.
 * `_isInit` holds playback back until the launch is done, and `_isLoading` lets one reload run at
 * a time.
 */
#include "Screens/Debug/DemoADVController.h"

#include <filesystem>

#include "Engine/Device/Files.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Screens/Adv/AdvManager.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Debug/DebugLaunch.h"

using namespace Engine;

COMPONENT(DemoADVController)
FIELDS_IN(DemoADVController, Component, _buttonMenu, _buttonReload, _buttonReloadDB, _panelOpen, _panelClose,
          _inputScenarioID, _inputFileName, _textDirectory, _dummyUserName)

void DemoADVController::OnCreate() {
  // Starts from the folder of the last file that loaded, or the working directory if none was
  // saved.
  _textDirectory->text = _lastSaveDirectory =
      Prefs::Load<std::string>(PREFS_KEY, std::filesystem::current_path());
  // The reload buttons work before the launch has finished; an early press waits inside `Reload`.
  _buttonReload->OnlyOnClick(this, [this] { return Reload(&DemoADVController::LoadLocalText); });
  _buttonReloadDB->OnlyOnClick(this, [this] { return Reload(&DemoADVController::LoadFromDB); });
  Launch().Forget();
}
Task<> DemoADVController::Launch() {
  co_await DebugLaunch::Launch(token());
  co_await Common::Inst()->OnTitleInit({}).With(token());
  co_await Common::Inst()->AdvManager->InitializeAsync().With(token());
  UserData::Inst().USER_STATUS->name = _dummyUserName;
  // Set last, so a waiting reload goes on only when the story manager is initialised and the dummy
  // name is in place.
  _isInit = true;
  _buttonMenu->OnlyOnClick(this, [this] { OnToggleMenu({}); });
}
void DemoADVController::OnToggleMenu(std::optional<bool> state) {
  // Without a given state this toggles: if the closed panel is showing, the menu opens.
  const bool isOpen = state.value_or(_panelClose->active());
  _panelOpen->SetActive(isOpen);
  _panelClose->SetActive(!isOpen);
}

Task<> DemoADVController::Reload(Source source) {
  // A press during a load ends here. The guard below comes after this test, so the rejected press
  // does not clear the flag of the load still running.
  if (std::exchange(_isLoading, true)) co_return;
  Finally release([this] { _isLoading = false; });
  co_await Until([this] { return _isInit; }, token());
  const auto hub = Common::Inst();
  hub->AdvManager->CleanTmpEngine();
  co_await hub->Fade->In(0, {}, token());  // a story that is cut off leaves its cover
  const std::string script = co_await (this->*source)();
  // With no script the menu stays as it was, ready for another try.
  if (script.empty()) co_return;
  // Not awaited, so `_isLoading` is released while the story plays and another reload can cut it
  // off.
  hub->AdvManager->PlayAdvAsync(script, true).Forget();
  OnToggleMenu(false);
}
Task<std::string> DemoADVController::LoadFromDB() {
  int id = 0;
  if (Value(_inputScenarioID->text()).Convert(id) != Conversion::OK) co_return "";
  const auto reply = co_await DebugLaunch::Request("getScenario", {{"id", std::to_string(id)}}, token());
  co_return reply ? (*reply)["Script"].Or("") : "";
}
// The name is seen from the folder of the last file.
Task<std::string> DemoADVController::LoadLocalText() {
  if (_inputFileName->text().empty()) co_return "";
  // From folder /a/b, the name "../c/x.txt" gives /a/c/x.txt. An absolute name replaces the folder
  // altogether.
  const auto path = (std::filesystem::path(_lastSaveDirectory) / _inputFileName->text()).lexically_normal();
  try {
    std::string script = co_await ReadFileAsync(path, token());
    // Reached only after a successful read, so a wrong name leaves the saved folder alone. The
    // field is cut to the bare file name to match the new folder, and the next press reads the
    // same file again.
    _textDirectory->text = _lastSaveDirectory = path.parent_path();
    _inputFileName->Set(path.filename());
    Prefs::Save(PREFS_KEY, _lastSaveDirectory);
    co_return script;
  } catch (const FileError& error) {
    Tell(error.what());
    co_return "";
  }
}
