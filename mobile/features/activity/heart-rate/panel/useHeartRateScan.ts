import { useEffect, useRef, useState } from 'react';
import { connectHeartRateDevice, type FoundMonitor, startHeartRateScan } from '../heartRateStrap';

const LONGEST_SCAN_MS = 20_000;

/** Looks for monitors when the person asks for it, the nearest first. */
export function useHeartRateScan() {
  const [found, setFound] = useState<readonly FoundMonitor[]>([]);
  const [isScanning, setScanning] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const stop = useRef<(() => void) | null>(null);

  const end = () => {
    stop.current?.();
    stop.current = null;
    setScanning(false);
  };
  useEffect(() => {
    if (!isScanning) return;
    const timer = setTimeout(end, LONGEST_SCAN_MS);
    return () => clearTimeout(timer);
  }, [isScanning]);
  useEffect(() => () => stop.current?.(), []);

  const scan = async () => {
    setFound([]);
    setFailed(false);
    setScanning(true);
    try {
      stop.current = await startHeartRateScan((monitor) =>
        setFound((all) =>
          [...all.filter(({ id }) => id !== monitor.id), monitor].toSorted(
            (a, b) => (b.rssi ?? -Infinity) - (a.rssi ?? -Infinity),
          ),
        ),
      );
    } catch {
      setFailed(true);
      setScanning(false);
    }
  };
  const connect = (monitor: FoundMonitor) => {
    end();
    return connectHeartRateDevice(monitor.id, monitor.name);
  };
  return { found, isScanning, hasFailed, scan, connect };
}
