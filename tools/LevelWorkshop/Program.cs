/*
 * Passes the arguments to Workshop.Run and returns its result as exit code.
 */
using LevelWorkshop.Commands;

return Workshop.Run(args);
