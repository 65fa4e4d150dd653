/** A widget was placed, resized, pressed, is due for a new drawing, or was taken away. */
export interface WidgetHostEvent {
  /** Which of the app's widgets. */
  name: string;
  /** In the phone's density-independent pixels. */
  width: number;
  height: number;
  isRemoved: boolean;
}
