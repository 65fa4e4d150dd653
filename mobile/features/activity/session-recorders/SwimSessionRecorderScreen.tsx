import { SessionRecorder } from './SessionRecorder';

export const SwimSessionRecorderScreen = () => <SessionRecorder activityId="swimming" />;
