// The password of a transfer, and the deletion of an account.
#include "Sample/Server/Operation.h"
#include "Scripts/Common/Network/ResultCode.h"

static constexpr size_t PASS_LENGTH_MIN = 8, PASS_LENGTH_MAX = 12;

OPERATION(AccountLink, registerPass) {
  const std::string pass = call.Text("pass");
  const size_t digits = std::ranges::count_if(pass, [](uint8_t c) { return std::isdigit(c); }),
               letters = std::ranges::count_if(pass, [](uint8_t c) { return std::isalpha(c); });
  if (pass != call.Text("pass_confirm")) return call.Fail(ResultCode::ACCOUNT_LINK_PASS_MISMATCH);
  if (pass.size() < PASS_LENGTH_MIN || pass.size() > PASS_LENGTH_MAX)
    return call.Fail(ResultCode::ACCOUNT_LINK_PASS_LENGTH_FAILED);
  if (digits == 0 || letters == 0 || digits + letters != pass.size())
    return call.Fail(ResultCode::ACCOUNT_LINK_PASS_FONT_FAILED);
  call.reply["IsSuccess"] = 1;
  call.reply["auth_id"] = call.account["account_id"];
}
// The device forgets its id, so nobody reaches the account again.
OPERATION(AccountLink, deleteAccount) { call.reply["IsSuccess"] = 1; }
