import { type AnswerCardSpec, isAnswerCardSpec } from '@corvanta/shared/src/chat/answerCard';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { ownValue } from '@corvanta/shared/src/utils/ownValue';
import { Component, type ComponentType, type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { textsOf } from '../cards/cardFields';
import { AnswerCard } from './AnswerCard';
import { AnswerCardContext } from './AnswerCardContext';
import type { AnswerPartProps } from './AnswerPartProps';
import { DataTable } from './DataTable';
import { showDay } from './showDay';
import { StatRow } from './StatRow';
import { TrendChart } from './TrendChart';

/** All that an answer card can be made of. */
const REGISTRY: Readonly<Record<string, ComponentType<AnswerPartProps>>> = {
  AnswerCard,
  TrendChart,
  StatRow,
  DataTable,
};

/** No card is built so high. */
const DEEPEST = 6;

interface ZivAnswerCardProps {
  spec: unknown;
  accent: string;
}

/** Figures, trends and tables of the person's own data, as the assistant describes them. */
export function ZivAnswerCard({ spec, accent }: ZivAnswerCardProps) {
  const { measurementSystem } = useAuth();
  const system = measurementSystem === 'imperial' ? 'imperial' : 'metric';
  const { language } = useLocalization();
  const context = useMemo(
    () => ({ accent, system, showDay: (text: string) => showDay(text, language) }) as const,
    [accent, system, language],
  );
  if (!isAnswerCardSpec(spec)) return null;
  return (
    <View style={styles.card}>
      <AnswerCardContext value={context}>{drawElement(spec, spec.root, new Set(), 0)}</AnswerCardContext>
    </View>
  );
}

/** Elements may name each other in a circle, so each is drawn once. */
function drawElement(
  { elements }: AnswerCardSpec,
  key: string,
  drawn: Set<string>,
  depth: number,
): ReactNode {
  const element: unknown = ownValue(elements, key);
  if (!isRecord(element) || drawn.has(key) || depth > DEEPEST) return null;
  drawn.add(key);
  const type = String(element.type);
  const Part = ownValue(REGISTRY, type);
  if (!Part) {
    console.warn(`[Chat] An answer card holds an unknown element: ${type}`);
    return null;
  }
  const children = textsOf(element.children).map((child) =>
    drawElement({ root: key, elements }, child, drawn, depth + 1),
  );
  return (
    <PartBoundary key={key}>
      <Part props={isRecord(element.props) ? element.props : {}}>{children}</Part>
    </PartBoundary>
  );
}

/** A part that can't be drawn is left out, and the others stay. */
class PartBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}

const styles = StyleSheet.create({ card: { marginTop: 8, maxWidth: '100%' } });
