/** Apps and actions that the iOS share sheet doesn't show. */
export const EXCLUDED_ACTIVITY_TYPES = [
  'com.apple.UIKit.activity.AddToReadingList',
  'com.apple.mobilenotes.SharingExtension',
  'com.apple.UIKit.activity.PostToTwitter',
  'com.apple.UIKit.activity.PostToFacebook',
];
