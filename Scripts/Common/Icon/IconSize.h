// How large an icon is shown, as a share of its full size.
#pragma once

namespace IconSize {
inline constexpr float GIFT = .8523f,                                       // what the player receives
    RESULT = .8182f,                                                        // won in a battle
    CHOICE = .7955f,                                                        // to be chosen from
    GOODS = .728f,                                                          // on offer, or a reward in a list
    TILE = .7031f, ROW = .6364f, LINE = .58f, MARK = .4773f, DOT = .4318f;  // ever less room
}  // namespace IconSize
