import {
  clampDiaryDay,
  PREVIEW_FUEL_SECTIONS,
  unsharedSection,
} from '@corvanta/shared/src/coaching/preview/clientPreview';
import type { CoachingClientPreview } from '@corvanta/shared/src/coaching/preview/CoachingClientPreview';
import { useState } from 'react';
import { PreviewSectionControl, PreviewUnsharedSection } from '../PreviewParts';
import { DiarySection, HistorySection } from './DiarySections';
import { PlannerSection } from './PlannerSection';

interface PreviewFuelTabProps {
  preview: CoachingClientPreview;
  accent: string;
}

/** What the client eats, and what they plan to. */
export function PreviewFuelTab({ preview, accent }: PreviewFuelTabProps) {
  const [section, setSection] = useState('log');
  const [picked, setPicked] = useState(preview.day);
  const shownDay = clampDiaryDay(picked, preview.diaryFrom, preview.day);
  const unshared = unsharedSection('fuel', section);
  return (
    <>
      <PreviewSectionControl sections={PREVIEW_FUEL_SECTIONS} value={section} onChange={setSection} />
      {unshared ? (
        <PreviewUnsharedSection section={unshared} icon="book-outline" />
      ) : section === 'log' ? (
        <DiarySection preview={preview} day={shownDay} onDay={setPicked} accent={accent} />
      ) : section === 'today' ? (
        <PlannerSection preview={preview} accent={accent} />
      ) : (
        <HistorySection
          preview={preview}
          accent={accent}
          onOpenDay={(day) => {
            setPicked(day);
            setSection('log');
          }}
        />
      )}
    </>
  );
}
