#include "Scripts/Common/Network/RegisterUserText.h"

#include "Engine/Device/Platform.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Vuvir/VuvirUserText.h"

using namespace Engine;

Task<std::string> RegisterUserText(std::string text, RegisteredText before, std::string failure) {
  auto hub = Common::Inst();
  auto platform = hub->object()->GetOrAdd<VuvirUserText>();
  platform->SdkHandler = hub->VuvirNativeSdkHandler;
  const bool isUpdate = before.textId != 0 && VuvirUserText::IsUpdatableEnv(int(before.appId));
  try {
    co_return co_await (isUpdate ? platform->UpdateUserTextAsync(before.textId, text)
                                 : platform->CreateUserTextAsync(text));
  } catch (const PlatformError& error) {
    Log::Write(LogType::WARNING, error.what());
  }
  Tell("エラー", std::move(failure));
  throw Cancelled();
}
