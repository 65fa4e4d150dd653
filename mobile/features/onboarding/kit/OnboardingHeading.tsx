import { parseRichSegments } from '@corvanta/shared/src/text/parseRichSegments';
import { splitGraphemes } from '@corvanta/shared/src/text/splitGraphemes';
import { useEffect, useMemo, useState } from 'react';
import { type StyleProp, Text as PlainText, type TextStyle } from 'react-native';
import { Text } from '#/components/type/Text';
import { buildHeadingRhythm } from './buildHeadingRhythm';
import { useOnboardingMotion } from './onboardingMotion';

interface OnboardingHeadingProps {
  /** "How long have you been **training**?" */
  text: string;
  accentColor: string;
  style?: StyleProp<TextStyle>;
}

/** A question that is written out while people read it. Give it its text as key. */
export function OnboardingHeading({ text, accentColor, style }: OnboardingHeadingProps) {
  const segments = useMemo(() => placeSegments(text), [text]);
  const { label, shown } = useWriting(text);
  return (
    <Text variant="h1" accessibilityLabel={label} style={style}>
      {segments.map(({ characters, start, isEmphasised }) => {
        const visible = Math.max(0, shown - start);
        return (
          <PlainText key={start} style={isEmphasised && { color: accentColor }}>
            {characters.slice(0, visible).join('')}
            {/* The rest has its place already, so that no line jumps. */}
            <PlainText style={{ color: 'transparent' }}>{characters.slice(visible).join('')}</PlainText>
          </PlainText>
        );
      })}
    </Text>
  );
}

/** The text's parts, each with the place of its first character. */
function placeSegments(text: string) {
  let end = 0;
  return parseRichSegments(text).map((segment) => {
    const characters = splitGraphemes(segment.text);
    const start = end;
    end += characters.length;
    return { characters, start, isEmphasised: segment.kind !== 'normal' };
  });
}

/** How many characters show by now. */
function useWriting(text: string) {
  const { reducedMotion, written } = useOnboardingMotion();
  const { label, frames } = useMemo(() => buildHeadingRhythm(text), [text]);
  const isStill = reducedMotion || written.has(text);
  const [step, setStep] = useState(0);
  const next = isStill ? undefined : frames[step];
  const wait = (next?.at ?? 0) - (frames[step - 1]?.at ?? 0);
  useEffect(() => {
    if (!next) {
      written.add(text);
      return;
    }
    const timer = setTimeout(() => setStep(next.count), wait);
    return () => clearTimeout(timer);
  }, [next, text, wait, written]);
  return { label, shown: isStill ? frames.length : step };
}
