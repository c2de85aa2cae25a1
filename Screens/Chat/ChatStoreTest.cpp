#include <gtest/gtest.h>

#include "Libraries/Orrel/Utils/Prefs.h"
#include "Screens/Chat/ChatStamp/FaceStamps.h"
#include "Screens/Chat/ChatStore.h"
#include "Screens/Chat/ChatView/ChatPrivateListWindowItem.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserFriend.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;
using Row = Value::Map;
using Ids = std::vector<int64_t>;

namespace {
constexpr int64_t ME = 123, PARTNER = 5'000'000'000, GROUP = 2;

Value::List Posts(const Ids& postIds, int64_t userId = PARTNER) {
  Value::List posts;
  for (int64_t postId : postIds)
    posts.push_back(Row{{"post_id", postId}, {"user_id", userId}, {"action_id", 1}});
  return posts;
}
APIResult GroupPosts(Value::List posts) {
  const Row rooms{{"GuildChatData", std::move(posts)}};
  return APIResult(Row{{"ChatResult", rooms}, {"NewPostResult", rooms}});
}
struct Chat : testing::Test {
  ChatStore store;
  Chat() {
    UserData::Inst().USER_STATUS->user_id = ME;
    UserData::Inst().USER_STATUS->guild_id = 1;
  }
  Ids Stored() const {
    Ids ids;
    for (auto& post : store.GetChatData(GROUP)) ids.push_back(post.post_id);
    return ids;
  }
};
}  // namespace

TEST_F(Chat, pagesJoinAtBothEndsAndBringNoPostTwice) {
  store.UpdateChatResultData(GroupPosts(Posts({30, 29})));
  store.GetResultLatestPost(GROUP, GroupPosts(Posts({32, 31, 30})));
  store.GetResultTracebackPost(GROUP, GroupPosts(Posts({28, 27})));
  EXPECT_EQ(Stored(), (Ids{32, 31, 30, 29, 28, 27}));
  store.UpdateChatResultData(GroupPosts(Posts({40, 39})));
  EXPECT_EQ(Stored(), (Ids{40, 39}));
}

TEST_F(Chat, onlyUnseenPostsOfOthersLightTheBadge) {
  store.UpdateChatResultData(GroupPosts(Posts({1})));
  EXPECT_TRUE(store.HasBadge(GROUP));

  store.ShowLastPostIdRecord(GROUP);
  EXPECT_FALSE(store.CheckNewPost(GROUP));
  store.GetResultLatestPost(GROUP, GroupPosts(Posts({2})));
  EXPECT_TRUE(store.CheckNewPost(GROUP)) << "it came while older ones were read";
  store.KeepAsNewPost(GROUP);
  EXPECT_TRUE(store.HasBadge(GROUP));
  store.ShowLastPostIdRecord(GROUP);
  store.KeepAsNewPost(GROUP);
  EXPECT_FALSE(store.HasBadge(GROUP));
  store.UpdateChatResultData(GroupPosts(Posts({2, 1})));
  EXPECT_FALSE(store.IsNewPost()) << "it was read through polling";

  store.UpdateChatResultData(GroupPosts(Posts({3}, ME)));
  EXPECT_FALSE(store.IsNewPost());
  EXPECT_TRUE(store.CheckNewPost(GROUP));

  UserData::Inst().USER_FRIEND_BLACK_LIST = {UserFriend{.target_id = PARTNER}};
  store.UpdateChatResultData(GroupPosts(Posts({4})));
  EXPECT_FALSE(store.IsNewPost());
  EXPECT_EQ(Stored(), Ids{});
}

TEST_F(Chat, pinsOutliveTheStoreButRoomsDoNot) {
  const APIResult rooms(Row{
      {"ChatResult",
       Row{{"PrivateChatRoom", Value::List{Row{{"target_user_id", 7}}, Row{{"target_user_id", PARTNER}}}}}}});
  store.UpdateChatResultData(rooms);
  store.Pin(PARTNER);
  store.Clear();
  EXPECT_TRUE(store.PrivateChatRooms().empty());
  store.UpdateChatResultData(rooms);
  EXPECT_EQ(store.SortedPrivateChatRooms().front().target_user_id, PARTNER);
  Prefs::Save(ConstChat::GetChatDataPrefsKey(GROUP), std::string(R"({"IsPin":true,"CheckLa)"));
  EXPECT_EQ(ToJson(ChatStore::GetChatRoomConfig(GROUP)),
            R"({"ChatId":2,"IsPin":false,"IsReport":true,"CheckLastPostId":0})");
}

TEST_F(Chat, mentionsAreColouredAndTypedTagsShow) {
  const Row post{{"action_id", 1},
                 {"post_content", "{mention:0} <b>"},
                 {"mention", R"({"mention":[{"m":"@A","u":7}]})"}};
  store.UpdateChatResultData(GroupPosts({post}));
  const std::string& text = store.GetChatData(GROUP).front().post_content;
  EXPECT_TRUE(text.starts_with("<color=#0000ff>@A</color> "));
  EXPECT_EQ(AsTyped(WithoutTags(FaceStamps::ToColouredSigns(text))), "@A <b>");
}

TEST(ChatTexts, mentionsAndVenuesTravelAsJson) {
  ChatMentionList list;
  list.AddMention({.user_id = 7, .user_name = "A"});
  list.AddMention({.user_id = 7, .user_name = "again"});
  list.AddMention({.user_id = 8, .user_name = "B"});
  list.Contains("hello @A");
  EXPECT_EQ(list.ToJson(), R"({"mention":[{"m":"@A","u":7}]})");
  EXPECT_EQ(ChatMentionList::FromJson(list.ToJson()).MarkUp("{mention:0} {mention:1}"),
            "<color=#0000ff>@A</color> {mention:1}");
  EXPECT_EQ(ChatMentionList::FromJson("{broken").Count(), 0);

  const std::string venue = LegionSharedCellChat{{"hall", 3, -4}}.ToJson();
  EXPECT_EQ(venue, R"({"CellData":{"n":"hall","x":3,"y":-4}})");
  EXPECT_EQ(LegionSharedCellChat::FromJson(venue)->CellData.y, -4);
  EXPECT_FALSE(LegionSharedCellChat::FromJson(ChatMentionList::EmptyJson()));
}

TEST(ChatTexts, tagsGoFacesStayAndSummariesAreCut) {
  EXPECT_EQ(ConstChat::RemoveTags("a<b>c<<d>e<f"), "ace<f");
  EXPECT_EQ(ConstChat::CreateKaoStampUnicodeToInt("stamp_015001"), U'\uE015');
  const std::string faces = Join("a", FaceStamps::All());
  EXPECT_EQ(FaceStamps::FromSigns(FaceStamps::ToSigns(faces)), faces);
  const std::string longest(43, 'x');
  EXPECT_EQ(ChatPrivateListWindowItem::Shorten(longest), longest);
  EXPECT_EQ(ChatPrivateListWindowItem::Shorten(longest + "y"), longest + "...");
}
