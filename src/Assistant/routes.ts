interface ChatParams {
  modelId?: 'default' | 'onboarding' | 'voice';
  navigatedFromWelcomeCTA?: boolean;
  skipFollowUp?: boolean;
  showVoiceFeedbackNotification?: boolean;
}

interface ConversationParams {
  conversationId?: string;
}

/** The screens of the coach, with what each takes. */
export type AssistantParamList = {
  AssistantChat: ChatParams | undefined;
  AssistantVoiceDisclaimer: undefined;
  AssistantVoice: undefined;
};

/** The screens above the tabs. */
export type AssistantAppParamList = {
  AssistantSettings: ConversationParams | undefined;
  AssistantSettingsAbout: { canGoBack?: boolean } | undefined;
  AssistantSettingsClearChat: ConversationParams | undefined;
};
