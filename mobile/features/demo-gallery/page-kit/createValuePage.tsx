import type { PageContent } from './PageContent';
import { ValuePage } from './ValuePage';

/** A page of the gallery from its texts and drawings. */
export const createValuePage = (content: PageContent) =>
  function Page({ onClose }: { onClose: () => void }) {
    return <ValuePage content={content} onClose={onClose} />;
  };
