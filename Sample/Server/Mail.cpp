// The mail box and the pages of help.
#include "Sample/Server/Mail.h"

#include "Sample/Server/HotelServices.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Seasoned.h"
#include "Sample/Server/Tutorial.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/ResultCode.h"

using namespace Engine;
using Sample::Call;

namespace {
Value::Map Gift(int type, int id, int64_t amount, int detail = 0) {
  return {
      {"gift_type", type}, {"gift_id", id}, {"amount", amount}, {"detail_id_1", detail}, {"detail_id_2", 0}};
}
Value::Map Mail(Call& call, const std::string& title, const std::string& message, Value::List gifts) {
  return {{"user_mail_id", call.NewId()},
          {"status", 0},
          {"is_remind", 0},
          {"receive_alert", 0},
          {"title", title},
          {"message", message},
          {"sender", "運営チーム"},
          {"create_time", call.Time()},
          {"delete_time", call.Time(30 * 86400)},
          {"close", call.Time(30 * 86400)},
          {"gift_list", std::move(gifts)}};
}
Value& Mails(Call& call) {  // a new player finds some, and one who has played for long more
  Value& box = call.Player("mail_box");
  if (!box.IsNil()) {
    std::erase_if(box.EditList(), [&](auto& mail) { return mail["delete_time"].Or(call.now) < call.now; });
    return box;
  }
  Value::List mails;
  auto add = [&](const char* title, const char* message, Value::List gifts, Value::Map more = {}) {
    Value::Map mail = Mail(call, title, message, std::move(gifts));
    for (auto& [key, value] : more) mail[key] = value;
    mails.push_back(std::move(mail));
  };
  add("ようこそ！はじめての贈り物",
      "レッスンに役立つアイテムをお贈りします。\nこれからの活動を応援しています！",
      {Gift(3, 1010001, 1500), Gift(3, 2050001, 50000), Gift(3, 2050002, 12000)});
  add("アップデートのお知らせ", "新しい楽曲とステージが加わりました。", {}, {{"is_remind", 1}});
  add("期間限定ショップ開催中", "お得なパックが並んでいます。", {},
      {{"scene_name", "GiftPack"}, {"button_text", "ショップへ"}});
  for (int week = 1; Sample::IsSeasoned(call.player) && week <= 12; ++week)
    add(Format("活動{0}週目のごほうび", week).c_str(), "今週もプロデュースおつかれさまでした。",
        {Gift(3, 2050001, 1000 * week)}, {{"sender", "事務所"}});
  return box = std::move(mails);
}
void Receive(Call& call, int64_t only) {
  Value::List received;
  size_t left = 0;
  for (Value& row : Mails(call).EditList()) {
    auto& mail = row.EditMap();
    if (mail["status"].Or(int64_t(0)) > 0 ||
        (only ? mail["user_mail_id"].Or(int64_t(0)) != only : mail["is_remind"].Or(int64_t(0)) == 1))
      continue;
    Value::List waiting;  // for room in the dorm's storage
    for (auto& gift : mail["gift_list"].AsList())
      if (gift["gift_type"] == int(GiftData::GiftType::INTERIOR) &&
          !Sample::HasRoomFor(call, gift["gift_id"].Or(0))) {
        waiting.push_back(gift);
      } else {
        received.push_back(Sample::AsReceived(call, gift));
        Sample::Receive(call, gift);
      }
    left += waiting.size();
    if (waiting.empty())
      mail["status"] = 1;
    else
      mail["gift_list"] = std::move(waiting);
  }
  call.reply["received_gift_list"] = std::move(received);
  call.reply["over_count"] = left;
  call.reply["mail"] = Mails(call);
}
// A picture tutorial, or a story that plays at home.
void SendTutorialOf(Call& call, const Value& infoName) {
  auto* tutorial = Sample::Content::Find("HelpTutorial", "info_name", infoName);
  if (!tutorial) return;
  if (!tutorial->Get("image_path").ToText().empty()) return void(call.reply["tutorial"] = *tutorial);
  call.reply["script"] = Sample::Story(tutorial->Get("story").ToText());
  call.reply["content_id"] = tutorial->Get("content_id");
}
// In the tables a page is one line, but a heading takes the whole of its line.
std::string WithHeadingsApart(std::string text) {
  for (std::string tag : {"h1>", "h2>"})
    text = Replace(Replace(text, "<" + tag, "\n<" + tag), "</" + tag, "</" + tag + "\n");
  auto lines = Split(text, "\n");
  std::erase(lines, "");
  return Join("\n", lines);
}
}  // namespace

int Sample::WaitingMails(Call& call) {
  return int(std::ranges::count(Mails(call).AsList(), Value(0), [](auto& mail) { return mail["status"]; }));
}
void Sample::SendMail(Call& call, const std::string& title, const std::string& message, Value::List items) {
  Value mail = Mail(call, title, message, std::move(items));
  auto& box = Mails(call).EditList();
  box.insert(box.begin(), std::move(mail));
}

OPERATION(Mail, index) { call.reply["mail"] = Mails(call); }
OPERATION(Mail, getDetail) {
  for (auto& mail : Mails(call).AsList())
    if (mail["user_mail_id"].Or(int64_t(0)) == call.Number("user_mail_id")) {
      call.reply["mail_detail"] = mail;
      return;
    }
  call.Fail(ResultCode::NO_ITEM, "メールがありません。");
}
OPERATION(Mail, receive) { Receive(call, call.Number("user_mail_id")); }
OPERATION(Mail, receiveAll) { Receive(call, 0); }

// The first page of a name gives the title, the others follow under theirs.
OPERATION(Info, get) {
  std::string title, text;
  for (auto& page : Sample::Content::Table("HelpPage")) {
    if (page["info_name"] != call.Text("info_name")) continue;
    if (title.empty())
      title = page["title"].ToText();
    else
      text += "<h2>" + page["title"].ToText() + "</h2>";
    text += page["text"].ToText();
  }
  call.reply["title"] = title.empty() ? "ヘルプ" : title;
  call.reply["text"] = text.empty() ? "このページのヘルプはありません。" : WithHeadingsApart(text);
  SendTutorialOf(call, call.Text("info_name"));
}
