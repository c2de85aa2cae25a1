#include "Engine/Device/Settings.h"
#include "Sample/Server/Hotel.h"
#include "Sample/Server/Mail.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/GiftData.h"

using namespace Engine;

TEST(SampleMail, AnInteriorWaitsForRoomInTheStorage) {
  Value::Map account, player = Sample::Content::Folder("Start");
  Sample::Call call{{}, {{"result_code", 0}}, account, player, DateTime(2026, 5, 13)};
  auto receive = [&] {
    Sample::Operation::Find("Mail", "receiveAll")(call);
    return call.reply["over_count"].Or(-1);
  };
  const Value interior = Sample::Content::Table("MstHotelInterior").back()["interior_id"];
  auto owned = [&] { return Sample::OwnedInteriors(call, interior.Or(0)); };
  const int before = owned();
  receive();
  Sample::Dorm(call)["max_interior_amount"] = Sample::OwnedInteriors(call);
  Sample::SendMail(call, "", "",
                   {Value::Map{{"gift_type", int(GiftData::GiftType::INTERIOR)}, {"gift_id", interior}},
                    Sample::ItemGift(Sample::GEM, 100)});
  const int waiting = Sample::WaitingMails(call);
  const int64_t gems = call.Amount(Sample::GEM);
  EXPECT_EQ(receive(), 1);
  EXPECT_EQ(owned(), before);
  EXPECT_EQ(Sample::WaitingMails(call), waiting);
  Sample::Dorm(call)["max_interior_amount"] = 1000;
  EXPECT_EQ(receive(), 0);
  EXPECT_EQ(owned(), before + 1);
  EXPECT_EQ(Sample::WaitingMails(call), waiting - 1);
  EXPECT_EQ(call.Amount(Sample::GEM), gems + 100);  // once, though it took two tries
  Settings::Clear();
}
