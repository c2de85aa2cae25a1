#include "Scripts/Debug/DebugManager.h"

#include <sys/utsname.h>

#include "Engine/Device/Device.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/BuildStamp.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Environment.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Utils/PlatformUtil.h"

using namespace Engine;

std::string DebugManager::GetReportInfo() {
  utsname system{};
  uname(&system);
  const std::pair<const char*, std::string> sections[] = {
      {"詳細", ""},
      {"再現手順", ""},
      {"期待値", ""},
      {"UserID", Format("アカウントID: {0}\nユーザーID：{1}", Common::Inst()->AccountManager->AccountID,
                        UserData::Inst().USER_STATUS->user_id)},
      {"環境", Format("接続環境：{0}\nプラットフォーム：{1}\nOS：{2} {3}\n端末名：{4}",
                      Environment::ConnectServerName(), PlatformUtil::GetPlatformKind(),
                      std::string(system.sysname), std::string(system.release), std::string(system.machine))},
      {"検証バージョン(タイトル画面に入っているVerの下の文字列も)",
       Format("バージョン：{0}\nコミットハッシュ：{1}", Device::appVersion, BuildStamp::COMMIT_HASH)},
      {"発生頻度", "xx/yy"},
      {"発生日時",
       Format("サーバー時間：{0}\n端末時間：{1}", ServerTimeKeeper::Inst().Now(), DateTime::Now())},
      {"テストケース", "URL："},
      {"資料など関連URL", "URL："},
      {"補足", ""}};
  std::string report;
  for (auto& [title, body] : sections) report += Format("■{0}\n{1}\n\n", title, body);
  return report;
}
