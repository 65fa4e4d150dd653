import { useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardStickyFooter } from '#/components/docked/KeyboardStickyFooter';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import type { ChatMessage } from '../store/ChatState';
import { getChatState } from '../store/chatStore';
import { MessageBubble } from './bubble/MessageBubble';
import { Composer } from './Composer';
import { buildRows, type MessageRow } from './list/buildRows';
import { MessageList, type MessageListHandle } from './list/MessageList';
import { useChatLook } from './useChatLook';

interface LocalThreadProps {
  messages: readonly ChatMessage[];
  onSend: (text: string) => void;
}

const nothing = () => {};

/** A conversation that lives on one screen alone: none of it is sent or kept. */
export function LocalThread({ messages, onSend }: LocalThreadProps) {
  const { background } = useThemeColors();
  const { ink } = useChatLook();
  const list = useRef<MessageListHandle>(null);
  const [text, setText] = useState('');
  const rows = useMemo(() => buildRows(getChatState(), messages, false), [messages]);
  const send = () => {
    setText('');
    onSend(text.trim());
    list.current?.showLatest();
  };
  const renderMessage = ({ type: _type, id: _id, ...row }: MessageRow) => (
    <MessageBubble
      {...row}
      isGroup={false}
      senderName=""
      senderAvatarUri={null}
      senderAvatarColor=""
      onLongPress={nothing}
      onPressImage={nothing}
      onPressReply={nothing}
      choiceAnswered
      onSubmitChoice={nothing}
      onRetry={nothing}
    />
  );
  return (
    <View style={styles.fill}>
      <MessageList
        ref={list}
        rows={rows}
        renderMessage={renderMessage}
        onReachOldest={nothing}
        header={null}
        footer={null}
      />
      <KeyboardStickyFooter>
        <View style={{ backgroundColor: background }}>
          <Composer
            value={text}
            onChangeText={setText}
            onSend={send}
            accent={ink}
            replyTo={null}
            onCancelReply={nothing}
          />
        </View>
      </KeyboardStickyFooter>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
