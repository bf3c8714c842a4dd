import account from './account.json';
import assistant from './assistant.json';
import check_in from './check_in.json';
import country from './country.json';
import courses from './courses.json';
import explore from './explore.json';
import help from './help.json';
import homepage from './homepage.json';
import insights from './insights.json';
import invite_a_loved_one from './invite_a_loved_one.json';
import logged_out from './logged_out.json';
import media_player from './media_player.json';
import navigation from './navigation.json';
import plus_one from './plus_one.json';
import shared from './shared.json';
import shorts from './shorts.json';
import talk from './talk.json';
import tevoli_index from './tevoli_index.json';
import track from './track.json';
import update_app from './update_app.json';

export const no = {
  account,
  assistant,
  check_in,
  country,
  courses,
  explore,
  help,
  homepage,
  insights,
  invite_a_loved_one,
  logged_out,
  media_player,
  navigation,
  plus_one,
  shared,
  shorts,
  talk,
  tevoli_index,
  track,
  update_app,
};
