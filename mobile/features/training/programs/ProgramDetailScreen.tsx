import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { ProgramDetailView } from './ProgramDetailView';

export const ProgramDetailScreen = () => <ProgramDetailView {...useRootRouteParams<'ProgramDetail'>()} />;
