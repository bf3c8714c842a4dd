interface ChatParams {
  modelId?: 'default' | 'onboarding' | 'voice';
  navigatedFromWelcomeCTA?: boolean;
  skipFollowUp?: boolean;
  showVoiceFeedbackNotification?: boolean;
}

interface ConversationParams {
  conversationId?: string;
}

export type AssistantParamList = {
  AssistantChat: ChatParams | undefined;
  AssistantVoiceDisclaimer: undefined;
  AssistantVoice: undefined;
};

/** Routes of the AI coach's dialogs, which cover the tab bar. */
export type AssistantFullScreenParamList = {
  AssistantSettings: ConversationParams | undefined;
  AssistantSettingsAbout: { canGoBack?: boolean } | undefined;
  AssistantSettingsClearChat: ConversationParams | undefined;
};
