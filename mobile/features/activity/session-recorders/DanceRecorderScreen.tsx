import { SessionRecorder } from './SessionRecorder';

export const DanceRecorderScreen = () => <SessionRecorder activityId="dance" />;
