import { expect, test } from 'vitest';
import { describeChatMedia } from './uploads';

test.each([
  ['blob:x#voice.webm', 'audio', 'chat-audio-7.webm', 'audio/webm'],
  ['file:///sounds/a.aac?take=2', 'audio', 'chat-audio-7.aac', 'audio/mp4'],
  ['file:///films/A.MOV', 'video', 'chat-video-7.mov', 'video/quicktime'],
  ['file:///my.films/1', 'video', 'chat-video-7.mp4', 'video/mp4'],
] as const)('%s is sent as what it is', (uri, kind, name, type) => {
  expect(describeChatMedia(uri, kind, 7)).toEqual({ name, type });
});
