/** What an iPhone's share sheet leaves out whenever the app shares something. */
export const EXCLUDED_ACTIVITY_TYPES = [
  'com.apple.UIKit.activity.AddToReadingList',
  'com.apple.mobilenotes.SharingExtension',
  'com.apple.UIKit.activity.PostToTwitter',
  'com.apple.UIKit.activity.PostToFacebook',
];
