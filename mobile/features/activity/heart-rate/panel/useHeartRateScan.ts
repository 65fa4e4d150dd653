import { useCallback, useEffect, useRef, useState } from 'react';
import { connectHeartRateDevice, type FoundMonitor, startHeartRateScan } from '../heartRateStrap';

const LONGEST_SCAN_MS = 20_000;

/** Looks for monitors when the person asks for it, the nearest first. */
export function useHeartRateScan() {
  const [found, setFound] = useState<readonly FoundMonitor[]>([]);
  const [state, setState] = useState<'idle' | 'scanning' | 'failed'>('idle');
  const stop = useRef<(() => void) | null>(null);
  /** The phone may ask for a permission first, and people may leave meanwhile. */
  const scans = useRef(0);

  const end = useCallback(() => {
    scans.current += 1;
    stop.current?.();
    stop.current = null;
  }, []);
  useEffect(() => end, [end]);
  useEffect(() => {
    if (state !== 'scanning') return;
    const timer = setTimeout(() => {
      end();
      setState('idle');
    }, LONGEST_SCAN_MS);
    return () => clearTimeout(timer);
  }, [end, state]);

  const scan = async () => {
    end();
    const own = scans.current;
    setFound([]);
    setState('scanning');
    try {
      const stopScan = await startHeartRateScan((monitor) =>
        setFound((all) =>
          [...all.filter(({ id }) => id !== monitor.id), monitor].toSorted(
            (a, b) => (b.rssi ?? -Infinity) - (a.rssi ?? -Infinity),
          ),
        ),
      );
      if (own !== scans.current) stopScan?.();
      else if (stopScan) stop.current = stopScan;
      else setState('idle');
    } catch {
      setState('failed');
    }
  };
  const connect = (monitor: FoundMonitor) => {
    end();
    setState('idle');
    return connectHeartRateDevice(monitor.id, monitor.name);
  };
  return { found, isScanning: state === 'scanning', hasFailed: state === 'failed', scan, connect };
}
