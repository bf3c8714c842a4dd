// What a target lacks is added below, after the app has loaded. Expo brings all that the app uses so far.
import './index';
