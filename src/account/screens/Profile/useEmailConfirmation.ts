import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { track } from '@/app/tracking';
import { onEmailConfirmedAfterAll } from '@/Services';
import { inEachSession } from '@/state/session';

import type { AccountAppParamList } from '../../routes';

/** Takes the token of a link that the service has mailed to a new address. Never fails. */
export type ConfirmEmailUpdate = (variables: { emailToken: string }) => Promise<{ success?: true }>;

const getConfirmations = inEachSession(() => new Map<string, Promise<boolean>>());

/** A token works once, and a screen that is built anew still has it. */
const confirmOnce = (emailToken: string, confirmEmailUpdate: ConfirmEmailUpdate) => {
  const begun = getConfirmations();
  const confirm = async () => {
    const { success = false } = await confirmEmailUpdate({ emailToken });
    if (success) track('email-reset-confirmed');
    else begun.delete(emailToken);
    return success;
  };
  const confirmation = begun.get(emailToken) ?? confirm();
  begun.set(emailToken, confirmation);
  return confirmation;
};

/** Confirms a new address when the screen was opened by the link to do so. */
export const useEmailConfirmation = (
  confirmEmailUpdate: ConfirmEmailUpdate,
  onAnswer: (isConfirmed: boolean) => void,
) => {
  const { emailToken } = useRoute<RouteProp<AccountAppParamList, 'Profile'>>().params ?? {};
  const navigation = useNavigation<NavigationProp<AccountAppParamList, 'Profile'>>();

  const confirm = useEffectEvent(async (token: string) => {
    const isConfirmed = await confirmOnce(token, confirmEmailUpdate);
    // The same link, pressed again, would change nothing.
    navigation.setParams({ emailToken: undefined });
    onAnswer(isConfirmed);
  });
  useEffect(() => {
    if (emailToken) void confirm(emailToken);
  }, [emailToken]);

  const takeFailureBack = useEffectEvent(() => onAnswer(true));
  useEffect(() => onEmailConfirmedAfterAll(() => takeFailureBack()), []);
};
