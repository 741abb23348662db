/*
 * Puts the list of offers and the list of tasks into HelpPages and keeps the selected page,
 * starting with the offers.
 */
import { LogInfo } from "@globals";
import { useState } from "react";
import { ActHelpList } from "./ActHelpList";
import { ActHelpMine } from "./ActHelpMine";
import { HelpPages } from "./HelpPages";

/** The older home of the campaign: its two pages, whose taps lead nowhere. */
export default function ActHelpMain({ title }: { title?: string }) {
  const [selectedIndex, select] = useState(0);
  const onSelect = (index: number) => {
    // Only a real change is logged; selecting the same index again leaves the state as it is.
    if (index !== selectedIndex) LogInfo("TEST##ActHelpMain", `onSelect with index=${index}`);
    select(index);
  };
  return (
    <HelpPages
      title={title}
      selectedIndex={selectedIndex}
      onSelect={onSelect}
      goods={<ActHelpList />}
      tasks={<ActHelpMine />}
    />
  );
}
