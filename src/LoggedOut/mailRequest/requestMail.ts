import { getItem, LocalStoreKey } from '@/app/localstorage';

interface Recipient {
  emailAddress: string;
  groupId: string;
}

/** Has something mailed to a member of the organisation that the device remembers. */
export const requestMail = async <Answer>(
  send: (recipient: Recipient) => Promise<Answer>,
  emailAddress: string,
): Promise<Answer> => {
  const groupId = await getItem(LocalStoreKey.GroupId);
  if (!groupId) throw new Error('No organisation is stored.');
  return send({ emailAddress, groupId });
};
