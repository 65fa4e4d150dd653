import type { ChatMoment } from '@corvanta/shared/src/chat/ChatRecords';
import type { ChatMessage } from '../store/ChatState';
import { getClaudeLocation } from './assistantLocation';
import { syncBeforeQuestion } from './followReplies';

export async function prepareQuestion({ createdAt }: ChatMessage): Promise<ChatMoment> {
  await syncBeforeQuestion();
  const place = getClaudeLocation();
  return {
    timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone,
    writtenAt: createdAt,
    ...(place && { latitude: place.lat, longitude: place.lng }),
  };
}
