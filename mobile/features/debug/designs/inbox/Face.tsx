/*
 * Draws one inbox face as a circle, with the assistant's mark or a person's avatar in it and a
 * ring around it if one is wanted.
 */
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { ZivMark } from '#/components/ziv/ZivMark';
import type { InboxFace } from './HeaderState';

interface FaceProps {
  face: InboxFace;
  size: number;
  /** Parts it from what lies below. */
  ring?: number;
  ringColor: string;
}

export function Face({ face, size, ring = 0, ringColor }: FaceProps) {
  // React Native counts the border as part of width and height, so the ring takes its room from
  // the picture on both sides: size 22 with ring 2 leaves 18.
  const inner = size - 2 * ring;
  return (
    <View
      style={[
        styles.face,
        { width: size, height: size, borderRadius: size / 2, borderWidth: ring, borderColor: ringColor },
      ]}
    >
      {face.isClaude ? (
        <ZivMark size={inner} />
      ) : (
        <Avatar name={face.name} uri={face.avatarUri || null} size={inner} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ face: { overflow: 'hidden' } });
