import { Touch, type TouchProps } from "@platform/view/Touch";

interface ToggleProps extends Omit<TouchProps, "checked" | "onPress"> {
  on: boolean;
  show: (on: boolean) => void;
  /** Hears the state that a tap asks for; a true answer keeps the shown one. */
  onToggle: (next: boolean) => unknown;
}

/** A touch area that is on or off: what check boxes and tags have in common. */
export function Toggle({ on, show, onToggle, role = "checkbox", ...touch }: ToggleProps) {
  const press = () => {
    if (!onToggle(!on)) show(!on);
  };
  return <Touch {...touch} role={role} checked={on} onPress={press} />;
}
