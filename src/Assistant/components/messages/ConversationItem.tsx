import { memo } from 'react';
import { StyleSheet } from 'react-native';

import type { MappedMessage } from '../../state/messages';
import { AssistantMessageView } from './AssistantMessageView';
import { ListItemContainer } from './ListItemContainer';
import { UserMessageView } from './UserMessageView';

interface Props {
  item: MappedMessage;
  isStreaming: boolean;
}

export const ConversationItem = memo(function ConversationItem({ item, isStreaming }: Props) {
  return (
    <ListItemContainer style={styles.item}>
      {item.role === 'user' ? (
        <UserMessageView message={item} />
      ) : (
        <AssistantMessageView chunks={item.chunks} isStreaming={isStreaming} />
      )}
    </ListItemContainer>
  );
});

const styles = StyleSheet.create({ item: { marginBottom: 16, paddingLeft: 12 } });
