internal import Expo
import React
import UIKit
import braze_react_native_sdk

@objc(SceneDelegate)
class SceneDelegate: ExpoAppSceneDelegate {
  override func scene(
    _ scene: UIScene,
    willConnectTo session: UISceneSession,
    options connectionOptions: UIScene.ConnectionOptions
  ) {
    // Moods, talks with the coach and downloads lie there. They stay out of backups, as on Android.
    try? (URL.documentsDirectory as NSURL).setResourceValue(true, forKey: .isExcludedFromBackupKey)

    // What the coach says, and the tokens that ask for it, would outlast a log-out in the cache on the disk.
    ExpoFetchCustomExtension.setCustomURLSessionConfigurationProvider {
      let configuration = URLSessionConfiguration.default
      configuration.urlCache = nil
      return configuration
    }

    // expo-localization says so too, but at the first start only after the screens were laid out.
    RCTI18nUtil.sharedInstance().allowRTL(false)

    // Braze looks for the message that started the app in the launch options, where scenes leave nothing.
    if let message = connectionOptions.notificationResponse?.notification.request.content.userInfo {
      BrazeReactUtils.sharedInstance().populateInitialPayload(
        fromLaunchOptions: [UIApplication.LaunchOptionsKey.remoteNotification: message]
      )
    }

    super.scene(scene, willConnectTo: session, options: connectionOptions)
  }
}
