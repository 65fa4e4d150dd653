import { RunRecorder, type RunRecorderProps } from '../run-recorder/RunRecorder';

type ActivityStartProps = Pick<RunRecorderProps, 'accent' | 'initialActivityId' | 'guidedRun'>;

/** Where a recording with a route begins. */
export const ActivityStart = (props: ActivityStartProps) => <RunRecorder {...props} />;
