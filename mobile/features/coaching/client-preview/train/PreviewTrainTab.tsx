import type { CoachingClientPreview } from '@corvanta/shared/src/coaching/preview/CoachingClientPreview';
import { useState } from 'react';
import { TRAIN_SECTIONS } from '#/shell/navigation/trainSection';
import { PreviewSectionControl } from '../PreviewParts';
import { CardioSection } from './CardioSection';
import { HistorySection } from './HistorySection';
import { LibrarySection } from './LibrarySection';
import { WorkoutSection } from './WorkoutSection';

interface PreviewTrainTabProps {
  clientId: string;
  preview: CoachingClientPreview;
  accent: string;
}

/** The client's Train tab: what is next, their runs, what they did, and what they have. */
export function PreviewTrainTab(props: PreviewTrainTabProps) {
  const [section, setSection] = useState('workout');
  return (
    <>
      <PreviewSectionControl sections={TRAIN_SECTIONS} value={section} onChange={setSection} />
      <SectionContent {...props} section={section} />
    </>
  );
}

function SectionContent({ section, clientId, preview, accent }: PreviewTrainTabProps & { section: string }) {
  switch (section) {
    case 'workout':
      return <WorkoutSection preview={preview} />;
    case 'cardio':
      return <CardioSection preview={preview} accent={accent} />;
    case 'history':
      return <HistorySection clientId={clientId} preview={preview} />;
    default:
      return <LibrarySection clientId={clientId} preview={preview} />;
  }
}
