// Every test starts with empty stores and the same luck, and fails when it leaves an error that it did not
// expect.
using namespace Engine;
namespace {
struct NoErrors : testing::EmptyTestEventListener {
  void OnTestStart(const testing::TestInfo&) override {
    OnReset::Run();
    OnNewPlayer::Run();
    Random::Shared().Seed(1);
    Errors::Take();
  }
  void OnTestEnd(const testing::TestInfo&) override {
    for (auto& text : Errors::Take()) ADD_FAILURE() << "unexpected error: " << text;
  }
};
struct Listen : testing::Environment {
  void SetUp() override { testing::UnitTest::GetInstance()->listeners().Append(new NoErrors); }
};
const auto* listen = testing::AddGlobalTestEnvironment(new Listen);
}  // namespace
