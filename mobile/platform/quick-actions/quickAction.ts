/** An entry of the menu that a long press on the app's icon opens. */
export interface QuickAction {
  id: string;
  title: string;
  icon?: string;
  params?: Record<string, string>;
}
