/*
 * Shows CarSpecPicker for displacements; kind comes last, so params can't change it.
 */
import { type CarSpecParams, CarSpecPicker } from "./CarSpecPicker";

const SelecteMissions = (car: CarSpecParams) => <CarSpecPicker {...car} kind="displacement" />;
export default SelecteMissions;
