import { Component, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { VideoFallback } from './VideoFallback';

interface VideoErrorBoundaryProps {
  fallbackStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A video that fails while drawing must not take its screen with it. */
export class VideoErrorBoundary extends Component<VideoErrorBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override render() {
    return this.state.hasFailed ? <VideoFallback style={this.props.fallbackStyle} /> : this.props.children;
  }
}
