import { readGpxTrack } from '@corvanta/shared/src/activity/geo/gpxTrack';
import { expect, test } from 'vitest';
import { sampleAt, toRun } from './trackPlayer';

const recorded = readGpxTrack(`<?xml version="1.0"?>
<gpx><trk><trkseg>
  <trkpt lat="48.0000" lon="11.0"><ele>500</ele><time>2026-05-01T10:00:00Z</time></trkpt>
  <trkpt lat="north" lon="11.0"/>
  <trkpt lon='11.0' lat='48.0010'>
    <ele>520</ele><time>2026-05-01T10:00:20Z</time>
  </trkpt>
</trkseg></trk></gpx>`);

test('a recorded track is run in its own time', () => {
  const { coords, timestamp } = sampleAt(toRun(recorded), 5000, 77);
  expect(coords.latitude).toBeCloseTo(48.00025, 6);
  expect(coords.altitude).toBe(505);
  expect(coords.speed).toBeCloseTo(111.2 / 20, 1);
  expect(timestamp).toBe(77);
});

test('a track without times is run at an easy pace, and its runner waits at the end', () => {
  const run = toRun(readGpxTrack('<gpx><rtept lat="0" lon="0"/><rtept lat="0" lon="0.001"></rtept></gpx>'));
  expect(run[1]?.passedMs).toBeCloseTo(111.2 / 0.003, -2);
  expect(sampleAt(run, 0, 0).coords).toMatchObject({ longitude: 0, altitude: null });
  expect(sampleAt(run, 3_600_000, 0).coords).toMatchObject({ longitude: 0.001, speed: 0 });
});
